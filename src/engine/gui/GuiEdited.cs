namespace Orvane.Engine;

/// <summary>The one text field that is being edited.</summary>
internal sealed class GuiEdited : IEdited
{
    private Rect place;

    /// <summary>0: none.</summary>
    public int Id { get; private set; }
    public TextEditing Editing { get; } = new();

    /// <summary>What the field's owner knows of the text.</summary>
    public string Shown { get; set; } = "";

    /// <summary>How far a long text is moved to the left, so that the caret is seen.</summary>
    public float Shift { get; set; }

    /// <summary>By their fields, the last texts of those that were left since their owners were asked for controls.</summary>
    public Dictionary<int, (string Text, bool Entered)> Left { get; } = [];

    bool IEdited.Live => Id != 0;
    bool IEdited.LetsKeysThrough => true;
    Rect IEdited.Place => place;

    /// <summary>The first touch takes the whole text, so that typing replaces it; another one sets the caret.</summary>
    public void Begin(GuiItem field, int index)
    {
        place = new(field.X, Screen.Height - field.Y - field.H, field.W, field.H);
        if (Id == field.Id)
        {
            Editing.MoveTo(index, select: false);
            return;
        }
        ((IEdited)this).End(entered: false);
        (Id, Shift) = (field.Id, 0);
        Editing.Set(Shown = field.Text);
        Editing.SelectAll();
    }

    public void Stop() => Id = 0;

    void IEdited.End(bool entered)
    {
        if (Id != 0)
            Left[Id] = (Editing.Text, entered);
        Id = 0;
    }
}
