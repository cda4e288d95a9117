using Quellmarch.Engine.Interface;

namespace Quellmarch.Foundation;

public static class TransformExtensions
{
    /// <summary>Moves the object in the plane and keeps its depth.</summary>
    public static void SetPosition2(this Transform transform, Vector2 point) => transform.Position = new Vector3(point, transform.Position.Z);

    public static void SetPosition2(this Transform transform, float x, float y) => transform.SetPosition2(new Vector2(x, y));

    public static void SetLocalPosition2(this Transform transform, Vector2 point) => transform.LocalPosition = new Vector3(point, transform.LocalPosition.Z);

    public static void SetLocalPosition2(this Transform transform, float x, float y) => transform.SetLocalPosition2(new Vector2(x, y));

    /// <summary>Rounds the local position to whole units, halves to the even one.</summary>
    public static void RoundPosition(this Transform transform) => transform.LocalPosition = transform.LocalPosition.RoundCoordinates();

    /// <inheritdoc cref="RoundPosition"/>
    public static void RoundPositionRect(this RectTransform transform) => transform.Transform.RoundPosition();

    public static void ResetLocal(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalAngle = 0;
        transform.LocalScale = Vector3.One;
    }

    public static void SetChild(this Transform transform, Transform child, bool worldPositionStays = true) =>
        child.SetParent(transform, worldPositionStays);

    /// <summary>A random direct child. There has to be at least one.</summary>
    public static Transform RandomChildren(this Transform transform) => transform.Child(Rng.Range(0, transform.ChildCount));

    /// <summary>The direct children. Changes during the loop are taken into account.</summary>
    public static IEnumerable<Transform> GetChildren(this Transform theTransform, bool includeCurrent)
    {
        if (includeCurrent) yield return theTransform;
        for (var i = 0; i < theTransform.ChildCount; i++) yield return theTransform.Child(i);
    }

    /// <summary>All descendants, parents before their children.</summary>
    public static IEnumerable<Transform> GetChildrenRecursive(this Transform theTransform, bool includeCurrent)
    {
        if (includeCurrent) yield return theTransform;
        for (var i = 0; i < theTransform.ChildCount; i++)
            foreach (var descendant in theTransform.Child(i).GetChildrenRecursive(includeCurrent: true))
                yield return descendant;
    }

    public static void CreateChildIfNotExist(this Transform transform, string childName)
    {
        if (transform.Object.Child(childName) == null)
            transform.SetChild(new SceneObject(childName).Transform);
    }

    /// <summary>The object with this name: this one or one of its parents.</summary>
    public static SceneObject? FindParent(this Transform transform, string name)
    {
        for (Transform? t = transform; t != null; t = t.Parent)
            if (t.Object.Name == name) return t.Object;
        return null;
    }

    /// <summary>The first transform with this name: this one or any below it, depth first.</summary>
    public static Transform? FindInHierarchy(this Transform transform, string name)
    {
        if (transform.Object.Name == name) return transform;
        for (var i = 0; i < transform.ChildCount; i++)
        {
            var found = transform.Child(i).FindInHierarchy(name);
            if (found != null) return found;
        }
        return null;
    }
}
