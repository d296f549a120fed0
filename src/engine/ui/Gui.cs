/*
 * Pairs a component that describes its interface in OnGui with the Gui handed to it there. By
 * their signatures, widgets such as Toggle, Bar and Field take the current value and give one
 * back, so the caller keeps that state. Area, Scroll, Row and Column return an IDisposable, which
 * suits a using block around their content. Enabled is the one member that works as a plain value;
 * the others throw NotImplementedException as soon as they are used.
 */
using System.Numerics;

namespace Orvane.Engine;

public interface IGui
{
    void OnGui(Gui gui);
}

public sealed class Gui
{
    /// <summary>
    /// False in a new Gui, as nothing here sets it.
    /// </summary>
    public bool Enabled { get; set; }
    public Rect Last => throw new NotImplementedException();
    public IDisposable Area(Rect place) => throw new NotImplementedException();
    public IDisposable Scroll(ref Vector2 position) => throw new NotImplementedException();
    public IDisposable Row(bool boxed = false, float maxWidth = 0, float maxHeight = 0, bool stretch = true) => throw new NotImplementedException();
    public IDisposable Column(bool boxed = false, float maxWidth = 0, float maxHeight = 0, bool stretch = true) => throw new NotImplementedException();
    public void Space(float units) => throw new NotImplementedException();
    public void Flex() => throw new NotImplementedException();
    public void Label(string text, float width = 0) => throw new NotImplementedException();
    public void Box(string caption) => throw new NotImplementedException();
    public bool Button(string text, float width = 0, float maxWidth = 0) => throw new NotImplementedException();
    public bool Toggle(bool on, string text, float width = 0) => throw new NotImplementedException();
    public int Bar(string[] names, int chosen, bool stretch = true, float maxWidth = 0) => throw new NotImplementedException();
    public void Slider(float value) => throw new NotImplementedException();
    public string Field(string text, float width = 0) => throw new NotImplementedException();
    public string Lines(string text, float height) => throw new NotImplementedException();
    public int Popup(Rect opener, string[] names) => throw new NotImplementedException();
    public void Window(Rect place, string title, Action content) => throw new NotImplementedException();
}
