namespace Orvane.Engine;

/// <summary>What the drawing list holds: renderers and graphics.</summary>
internal interface IDrawn
{
    Material? Material { get; }

    /// <summary>Draws itself in the space of its node, where the pen already stands.</summary>
    void Draw(Pen pen);
}
