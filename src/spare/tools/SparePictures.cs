namespace Orvane;

public static class SparePictures
{
    private const int Lift = 200;

    extension(CapSavePng tool)
    {
        /// <summary>Lifts all that is drawn below the tool over the rest of the scene, for a picture of it.</summary>
        public void Add200SpriteRender()
        {
            foreach (var renderer in tool.Object.Below<Renderer>(inactive: true).ToList())
                renderer.SortingOrder += Lift;
        }
    }
}
