namespace Orvane;

public static class SpareWeb
{
    extension(CommonUtils)
    {
        /// <summary>Shows the picture at an address, of the game's own or a web one, once it is there.</summary>
        public static void OverrideSpriteByURL(Image? img, string? url) => ZImageManager.Instance.ReplaceImage(img, url);

        /// <summary>An image no longer waits for its picture, and keeps what it shows.</summary>
        public static void ClearImageMap(Image? comp) => ZImageManager.Instance.ReplaceImage(comp, null);
    }
}
