namespace Orvane.Engine;

/// <summary>All living objects of a host, in tree order, and the components that take part in its frames.</summary>
internal sealed class World
{
    /// <summary>Root objects, back to front.</summary>
    public IReadOnlyList<Node> Roots => throw new NotImplementedException();

    /// <summary>Rises whenever an object comes, goes, moves in the tree, is renamed or switched, or a component is
    /// switched: what was derived from the tree (drawing lists, layouts) is valid as long as it stays the same.</summary>
    public int Version => throw new NotImplementedException();
}
