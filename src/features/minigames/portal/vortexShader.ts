/** Marches a ray through a twisting tube, gathering glow wherever it passes close to the wall. */
export const VORTEX_SHADER = `
uniform float2 iResolution;
uniform float iTime;
uniform float3 uCustomColor;
uniform float uUseCustomColor;
uniform float uSpeed;
uniform float uDirection;
uniform float uScale;
uniform float uOpacity;
uniform float2 uMouse;
uniform float uMouseInteractive;

// The language has no tanh. Without the clamp the exponential overflows in the brightest parts.
float3 softLimit(float3 value) {
  float3 grown = exp(2.0 * clamp(value, -10.0, 10.0));
  return (grown - 1.0) / (grown + 1.0);
}

half4 main(float2 position) {
  float2 size = max(iResolution, float2(1.0));
  float2 centre = size * 0.5;
  float2 point = (position - centre) / max(uScale, 0.25) + centre;
  if (uMouseInteractive >= 0.5) point += (uMouse - centre) * 0.0002 * length(point - centre);

  float time = iTime * uSpeed * uDirection;
  float3 ray = normalize(float3(point - centre, size.y));
  float3 glow = float3(0.0);
  float depth = 0.0;

  for (int i = 0; i < 60; i++) {
    float3 straight = depth * ray;
    straight.z -= 4.0;
    float3 p = straight;

    float wave = p.y - time;
    p.x += 0.4 * (1.0 + p.y) * sin(wave + 0.1 * p.x) * cos(0.34 * wave + 0.05 * p.x);

    float3 twist = cos(wave + float3(0.0, 11.0, 33.0));
    p.xz = float2(twist.x * p.x + twist.y * p.z, twist.z * p.x + twist.x * p.z);

    float gap = abs(sqrt(length(p.xz * p.xz)) - 0.25 * (5.0 + straight.y)) / 3.0 + 0.0008;
    depth += gap;

    float phase = straight.y + 0.5 * p.z + straight.z - length(straight - p);
    float4 light = 1.0 + sin(phase + float4(2.0, 1.0, 0.0, 8.0));
    glow += light.w / max(gap, 0.0008) * light.xyz;
  }

  float3 toned = clamp(softLimit(glow / 10000.0), 0.0, 1.0);
  float3 color = uUseCustomColor >= 0.5 ? (toned.r + toned.g + toned.b) / 3.0 * uCustomColor : toned;
  float coverage = clamp(length(toned) * uOpacity, 0.0, 1.0);
  // The canvas takes premultiplied colour.
  return half4(color * coverage, coverage);
}
`;
