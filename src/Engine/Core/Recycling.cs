namespace Quellmarch.Engine;

/// <summary>
/// Lets a pool hand an object out again as if it were new: fields marked <see cref="PerUseAttribute"/>, component switches,
/// colors, flips and the children's places return to their state after <c>OnCreate</c>.
/// </summary>
public static class Recycling
{
    /// <summary>Call this in an <c>OnCreate</c> of the tree. The state is remembered once every <c>OnCreate</c> has run.</summary>
    public static void Remember(SceneObject tree)
    {
        tree.FirstState ??= new FirstState();
        for (var i = 0; i < tree.Transform.ChildCount; i++) Remember(tree.Transform.Child(i).Object);
    }

    public static void RestoreMarked(SceneObject tree) => Restore(tree, isRoot: true);

    private static void Restore(SceneObject o, bool isRoot)
    {
        o.FirstState?.Restore(o.Transform, isRoot);
        for (var i = 0; i < o.Transform.ChildCount; i++) Restore(o.Transform.Child(i).Object, isRoot: false);
    }
}
