namespace Quellmarch.Presentation;

/// <summary>Keeps its object at a point of a moving figure, such as the muzzle of a gun.</summary>
public sealed class ExoSkeletonAttachTransform : Component
{
    /// <summary>The figure's position. Its rotation and scale are ignored.</summary>
    public Transform? referenceTransform;

    public ExoSkeletonData? data;
    public string attachPointName = "";

    protected override void OnLateFrame()
    {
        if (referenceTransform == null || data == null) return;
        var place = referenceTransform.Shown;
        Transform.SetPosition2(new Vector2(place.X, place.Y) + data.GetAttachPoint(attachPointName));
    }
}
