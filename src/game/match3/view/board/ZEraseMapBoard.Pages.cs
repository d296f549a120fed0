namespace ZMatch3;

// A level of several pages: they lie side by side and the board travels along them.
public partial class ZEraseMapBoard
{
    private const float PAGE_STEP = ZEraseDefine.mapWidthInPixel + ZEraseDefine.GRID_MAP_GAP;
    private const float SLIDE_TIME = 1;
    private const float WANDER_TIME = 0.7f;
    private const string SLIDE_SOUND = "m_multiple_page";

    public void SetCurrentPage(int page)
    {
        _currentPage = page;
        for (var i = 0; i < _mapGrids.Length; i++)
        {
            _mapGrids[i].Object.Active = i == page;
            _mapGrids[i].Node.LocalPosition = Vector3.Zero;
        }
        input.Init(currentMapGrid.width, currentMapGrid.height);
    }

    /// <summary>Slides to another page. For the page already shown nothing happens, nor is the callback called.</summary>
    public void MoveToPage(int page, Action? callback)
    {
        if (page == _currentPage)
            return;
        var old = currentMapGrid;
        _currentPage = page;
        old.Node.LocalPosition = new(-PAGE_STEP, 0, 0);
        currentMapGrid.Node.LocalPosition = Vector3.Zero;
        currentMapGrid.Object.Active = true;

        isMoving = true;
        _content!.LocalPosition = _contentBasePos with { X = _contentBasePos.X + _contentScale * PAGE_STEP };
        _content.DOLocalMove(new(_contentBasePos.X, _contentBasePos.Y), SLIDE_TIME).Eased(Ease.OutSine).OnDone(() => EndMove(page, callback));
        PlaySlideSound();
    }

    /// <summary>Shows all pages once, there and back.</summary>
    public void Wander(Action? callback)
    {
        for (var i = 0; i < _mapGrids.Length; i++)
        {
            _mapGrids[i].Object.Active = true;
            _mapGrids[i].Node.LocalPosition = new(i * PAGE_STEP, 0, 0);
        }
        isMoving = true;
        // The board's root lies unscaled at the origin: places below it are places in the world.
        var home = new Vector2(_contentBasePos.X, _contentBasePos.Y);
        var end = home with { X = home.X - _contentScale * (_mapGrids.Length - 1) * PAGE_STEP };
        var time = _mapGrids.Length * WANDER_TIME;
        new Sequence()
            .Wait(1).Call(PlaySlideSound).Append(_content!.DOMove(end, time))
            .Wait(0.2f).Call(PlaySlideSound).Append(_content!.DOMove(home, time))
            .Call(() => EndMove(0, callback)).On(_content!);
    }

    private void EndMove(int page, Action? callback)
    {
        SetCurrentPage(page);
        isMoving = false;
        callback?.Invoke();
    }

    private static void PlaySlideSound() => ZEventManager.Instance.Send(PlayAudio.Create(SLIDE_SOUND));
}
