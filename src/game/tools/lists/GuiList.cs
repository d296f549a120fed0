namespace ZMatch3Editor;

/// <summary>A captioned choice of the level editor's panels. Rows are only added.</summary>
public sealed class GuiList<T>
{
    public sealed class Item(string name, string value, bool selected, T id)
    {
        public string name = name;

        /// <summary>A default text of the row; panels may change it.</summary>
        public string value = value;

        /// <summary>A tick mark; panels may change it.</summary>
        public bool selected = selected;
        public T id = id;
    }

    /// <summary>The row that the panel shows as chosen.</summary>
    public int currentIndex;

    /// <summary>The captions, as a toolbar takes them.</summary>
    public List<string> names { get; } = [];
    public List<Item> items { get; } = [];
    public int count => items.Count;

    public void Add(string name, T id, bool selected, string value)
    {
        names.Add(name);
        items.Add(new(name, value, selected, id));
    }

    public T GetId() => GetId(currentIndex);
    public T GetId(int index) => items[index].id;
    public bool IsSelected(int index) => items[index].selected;
    public string GetValue(int index) => items[index].value;
    public Item GetItem(int index) => items[index];
}
