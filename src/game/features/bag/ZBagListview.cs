namespace Orvane;

/// <summary>One page of the bag: rows of four items, of which only those in view exist.</summary>
public sealed class ZBagListview : ZComponentBase
{
    private const int _Count_Row = 4;
    private const float RowSize = 196;

    private List<ZBagItemData> _itemDataList = [];
    private ZMainBagDialog? _dialog;
    private bool _inited;
    private int _count;

    [Authored] public RecyclingList loopListView { get; set; } = null!;

    public void Init(List<ZBagItemData> itemList, ZMainBagDialog dialog)
    {
        _itemDataList = itemList;
        _dialog = dialog;
        var rows = (itemList.Count + _Count_Row - 1) / _Count_Row;
        if (!_inited)
            loopListView.Init(rows, OnGetItemByIndex, RowSize);
        else if (rows != _count)
            loopListView.SetCount(rows, false);
        else
            loopListView.Refresh();
        _inited = true;
        _count = rows;
    }

    /// <summary>Puts the item's row at the top.</summary>
    public void ScrollTo(int index)
    {
        if (_inited)
            loopListView.MoveTo(index / _Count_Row);
    }

    /// <summary>The cell of an item, if its row exists now.</summary>
    public ZBagItem? GetBagItem(int index) =>
        _inited ? loopListView.Shown(index / _Count_Row)?.Object.Get<ZBag4Item>()?.row[index % _Count_Row] : null;

    /// <summary>The dialog closes: the list comes to rest.</summary>
    public void Close()
    {
        if (loopListView.Object.Get<ScrollView>() is { } view)
            view.Enabled = false;
    }

    private ListItem? OnGetItemByIndex(RecyclingList listView, int index)
    {
        if (index < 0 || index * _Count_Row >= _itemDataList.Count)
            return null;
        var item = listView.Take("Row");
        var row = item.Object.Get<ZBag4Item>()!;
        if (!item.SetUp)
        {
            item.SetUp = true;
            row.Init(_dialog!);
        }
        row.SetItemData(_itemDataList, index * _Count_Row);
        return item;
    }
}

/// <summary>A row of the bag.</summary>
public sealed class ZBag4Item : ZComponentBase
{
    [Authored] public ZBagItem[] row { get; set; } = [];

    public void Init(ZMainBagDialog dialog)
    {
        foreach (var cell in row)
            cell.Init(dialog);
    }

    /// <param name="first">The item in the first cell. Cells beyond the end of the list are hidden.</param>
    public void SetItemData(List<ZBagItemData> itemDatas, int first)
    {
        for (var i = 0; i < row.Length; i++)
        {
            row[i].Object.Active = first + i < itemDatas.Count;
            if (first + i < itemDatas.Count)
                row[i].SetItemData(itemDatas[first + i]);
        }
    }
}
