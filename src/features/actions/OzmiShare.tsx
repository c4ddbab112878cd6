/*
 * Shares a link to an item through the platform's share function. The link is put together from
 * the site's host, the path of the item's product kind and its id.
 */
import Ionicons from "@expo/vector-icons/Ionicons";
import { isProductKind, ozmiProducts } from "@/backend/catalog/ozmiProducts";
import { settings } from "@/backend/settings/settings";
import { showAlert } from "@/platform/dialogs";
import { haptic } from "@/platform/haptics";
import { shareLink } from "@/platform/share";
import { colors } from "@/ui/theme/colors";
import { ActionButton } from "./ActionButton";
import type { ActionItem } from "./actionItem";

function share({ id, type }: ActionItem): void {
  haptic("light");
  // One message serves both an item whose type has no known path and a share call that rejects.
  const refuse = () => showAlert("No se puede compartir en estos momentos, intentalo más tarde");
  // The check also narrows `type`, which may be null or absent, to a key of `ozmiProducts`.
  if (isProductKind(type)) shareLink(settings.hosts.site + ozmiProducts[type].path + id).catch(refuse);
  else refuse();
}

/**
 * `size` takes effect only with `isQIA`; otherwise the icon is 18.
 */
type Props = { product: ActionItem; color?: string; isQIA?: boolean; size?: number };

export function OzmiShare({ product, color = colors.white, isQIA, size = 20 }: Props) {
  return (
    <ActionButton label="Compartir" look={isQIA ? "outlined" : "bare"} onPress={() => share(product)}>
      <Ionicons name="share-social-outline" size={isQIA ? size : 18} color={color} />
    </ActionButton>
  );
}
