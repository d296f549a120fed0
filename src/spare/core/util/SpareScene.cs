namespace Orvane;

public static class SpareScene
{
    extension(CommonUtils)
    {
        /// <summary>A node of that name: the last such child, else the first found by the same rule below a child.</summary>
        public static Node? FindChildRecursive(Node parent, string childName)
        {
            Node? found = null;
            foreach (var child in parent.Children)
            {
                if (child.Object.Name == childName)
                    found = child;
                found ??= FindChildRecursive(child, childName);
            }
            return found;
        }

        /// <summary>The component of a node of that name: of the first such child that has one, else of one further below.</summary>
        public static T? FindChildRecursiveNameAndType<T>(Node parent, string childName) where T : class
        {
            T? found = null;
            foreach (var child in parent.Children)
            {
                if (child.Object.Name == childName && child.Object.Get<T>() is { } own)
                    return own;
                found ??= FindChildRecursiveNameAndType<T>(child, childName);
            }
            return found;
        }

        public static T? FindParentType<T>(Node self) where T : class => self.Object.Above<T>();

        public static T? GetComponentInSelfOrChild<T>(Node trans) where T : class =>
            trans.Object.Get<T>() ?? trans.Object.Below<T>().FirstOrDefault();

        /// <summary>Negative when A comes before B in the tree, and so is drawn below it; an ancestor comes first.</summary>
        public static int CompareHierarchy(Node A, Node B)
        {
            List<Node> a = [A], b = [B];
            GetParents(A, a);
            GetParents(B, b);

            // From the roots down to where the two ways part.
            int i = a.Count, j = b.Count;
            while (i > 0 && j > 0 && a[i - 1] == b[j - 1])
            {
                i--;
                j--;
            }
            if (i == 0 || j == 0)
                return i - j;
            return a[i - 1].Index - b[j - 1].Index;
        }

        /// <summary>Adds the ancestors of a node to the list, the nearest first.</summary>
        public static void GetParents(Node A, List<Node> parents)
        {
            for (var parent = A.Parent; parent is not null; parent = parent.Parent)
                parents.Add(parent);
        }

        public static void SetLayerRecursive(Node parent, string layer) => TraverseTransform(parent, node => node.Object.Layer = layer);

        /// <summary>Pictures and texts on and below the node let touches through, buttons don't.</summary>
        public static void DisableRaycastTargetRecursive(Node root) => TraverseTransform(root, static node =>
        {
            if (node.Object.Get<Graphic>() is { } graphic && node.Object.Get<Button>() is null)
                graphic.Touchable = false;
        });

        /// <summary>Calls back for the node and everything below it, parents first.</summary>
        public static void TraverseTransform(Node root, Action<Node> callback)
        {
            callback(root);
            foreach (var child in root.Children)
                TraverseTransform(child, callback);
        }
    }
}
