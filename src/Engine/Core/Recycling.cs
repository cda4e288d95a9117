namespace Quellmarch.Engine;

/// <summary>
/// What a pool needs to hand an object out again as if it were new: fields marked <see cref="PerUseAttribute"/>, component
/// switches, colours, flips and the places of children go back to what they were after <c>OnCreate</c>.
/// </summary>
public static class Recycling
{
    /// <summary>To be called in an <c>OnCreate</c> of the tree, which is remembered once all of them have run.</summary>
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
