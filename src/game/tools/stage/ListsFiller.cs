/*
 * Fills three lists of the gallery template, each through a callback that takes an item by name
 * and dresses it for its index. Two lists have 10,000 entries and one has twelve pages with an end
 * piece on either side.
 */
namespace Orvane;

/// <summary>Fills the gallery's lists.</summary>
public sealed class ListsFiller : IStageFiller
{
    private static readonly string[] icons = ["coin", "gem", "energy", "owl_coin", "mushroom", "fragment", "soap", "treasure"];

    public string Template => "Lists";

    public void Fill(SceneObject shown)
    {
        RecyclingList Get(string name) => shown.Node.Find(name + "/view")!.Object.Get<RecyclingList>()!;

        // Indexes 3, 10, 17 and so on become a Note, the others a Row.
        Get("upright").Init(10_000, (list, index) => Show(list.Take(index % 7 == 3 ? "Note" : "Row"), index, 10), 114);
        Get("sideways").Init(10_000, (list, index) => Show(list.Take("Card"), index, 12), 192);
        // Indexes 0 and 11 are bare ends without text; the last real page, 10, gets no spacing.
        Get("paged").Init(12, (list, index) =>
            index is 0 or 11 ? list.Take("End") : Show(list.Take("Page"), index, index == 10 ? 0 : 40), 680);
        Get("paged").MoveTo(1);
    }

    private static ListItem Show(ListItem item, int index, float spacing)
    {
        item.Spacing = spacing;
        item.Node.Find("text")!.Object.Get<Label>()!.Text = $"No. {index}";
        // The icon is optional, the text is not. Icons repeat after eight: index 10 shows number
        // 2, energy.
        if (item.Node.Find("icon")?.Object.Get<Image>() is { } icon)
            icon.Sprite = Assets.Load<Sprite>("Icon/Item/" + icons[index % icons.Length]);
        return item;
    }
}
