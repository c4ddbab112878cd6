// Metro turns an imported asset into a handle that the image, font and audio libraries take.
declare module "*.png" {
  const asset: number;
  export default asset;
}
declare module "*.webp" {
  const asset: number;
  export default asset;
}
declare module "*.ttf" {
  const asset: number;
  export default asset;
}
declare module "*.wav" {
  const asset: number;
  export default asset;
}
declare module "*.mp3" {
  const asset: number;
  export default asset;
}
declare module "*.html" {
  const asset: number;
  export default asset;
}
declare module "*.jpg" {
  const asset: number;
  export default asset;
}
