namespace ZMatch3;

public static class ZElementViews
{
    extension(ZEraseElement element)
    {
        /// <summary>What shows the element on the board; none before it is made and after it is released.</summary>
        public ZEraseElementView? elementView => element.view is ZEraseElementView { Removed: false } view ? view : null;
    }
}
