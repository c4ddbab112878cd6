/*
 * Maps a loaded video item onto the interactive player's template: the stream and chapters in the
 * middle, and the actions as entries on a left and a right rail. Like, note editor and viewing
 * progress are set up in this component and handed to the entries, so they outlive a rail that
 * closes. The left rail varies with the kind of item, the right one is built the same way for all
 * kinds.
 */
import { useState } from "react";
import { getFlashCardImages } from "@/backend/storage/recordImages";
import { DownloadButton } from "@/features/actions/DownloadButton";
import { Heart } from "@/features/actions/Likes";
import { useLike } from "@/features/actions/useLike";
import { Flashcards } from "@/features/media/flashcards/Flashcards";
import { railEntries } from "@/features/media/interactiveVideo/railEntries";
import { Template } from "@/features/media/interactiveVideo/Template";
import { ProductInfo } from "@/features/media/panels/ProductInfo";
import { QIAShare } from "@/features/media/panels/QIAShare";
import { useNoteEditor } from "@/features/notes/useNoteEditor";
import { useModalNavigation } from "@/navigation/useModalNavigation";
import { OzmiList } from "../recommendations/OzmiList";
import { ProductList } from "../recommendations/ProductList";
import type { VideoDetail } from "./useVideoDetail";
import { VIDEO_KINDS } from "./videoKinds";

/** An item in the interactive player, with everything that its page would offer on the rails. */
export function InteractiveVideo({ detail }: { detail: VideoDetail }) {
  const { kind, item, stream, webPath, userLike, suggestions } = detail;
  const { openPlaylistMenu } = useModalNavigation();
  // Notes and flashcards are both tied to the item by this pair of id and kind.
  const owner = { productID: item.id, productType: kind };
  // A missing title becomes an empty string here, while the template's other entries receive
  // `item.title` as it is.
  const openEditor = useNoteEditor({ ...owner, title: item.title ?? "" });
  // Held here: the rails come and go, and the whole player does with the note editor.
  const like = useLike(item, userLike);
  // `detail` only supplies the first value. Later changes come through the setter given to
  // Template, and a new `detail.viewedProduct` would not replace the state without a remount.
  const [viewedProduct, setViewedProduct] = useState(detail.viewedProduct);

  // One element for two places: a surgery shows it inside the info panel, other kinds give it a
  // rail entry of its own.
  const list = <OzmiList {...suggestions} isQIA />;
  const info = { element: item, title: item.title, firstText: item.specialty, description: item.desc };
  // Only a surgery gets the download button on this rail. Both other kinds, Talk and Webinar, take
  // the second branch, so a webinar's info panel is also given the type "Talk".
  const about =
    kind === "Surgery"
      ? [
          railEntries.inline(<DownloadButton product={item} pathDownload={VIDEO_KINDS[kind].folder} isQIA />),
          railEntries.info(<ProductInfo {...info} type="Surgery" list={list} />),
        ]
      : [
          railEntries.recommendations(<ProductList list={list} />),
          railEntries.info(<ProductInfo {...info} type="Talk" />, "information-circle-outline"),
        ];

  return (
    <Template
      video={stream}
      url={webPath}
      chapters={item.chaptersModel.items}
      quizId={item.quizID}
      time={viewedProduct?.current_minute}
      viewedProduct={viewedProduct}
      setViewedProduct={setViewedProduct}
      leftElements={[
        ...about,
        railEntries.inline(<Heart like={like} size={20} isQIA />),
        railEntries.comments(item.id, kind),
      ]}
      rightElements={[
        railEntries.help(),
        railEntries.flashcards(
          <Flashcards {...owner} isQIA productTitle={item.title} flashCards={getFlashCardImages(item.flashCards)} />,
        ),
        railEntries.note(openEditor),
        railEntries.inline(
          <QIAShare
            product={item}
            type={kind}
            size={20}
            handlePlaylistSnapPress={() => openPlaylistMenu(item.id, kind)}
          />,
        ),
      ]}
    />
  );
}
