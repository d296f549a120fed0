namespace Orvane.Engine;

public sealed class RecyclingList : Component
{
    public void Init(int count, Func<RecyclingList, int, ListItem?> fill, float itemSize) => throw new NotImplementedException();
    public void SetCount(int count, bool toStart) => throw new NotImplementedException();
    public ListItem Take(string template) => throw new NotImplementedException();
    public void Refresh() => throw new NotImplementedException();
    public ListItem? Shown(int index) => throw new NotImplementedException();
    public void MoveTo(int index, float offset = 0) => throw new NotImplementedException();
    public void SnapTo(int index) => throw new NotImplementedException();
    public int Nearest => throw new NotImplementedException();
    public bool Paged { get; set; }
}
