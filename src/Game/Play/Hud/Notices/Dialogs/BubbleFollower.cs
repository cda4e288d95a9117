using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Keeps a speech bubble beside its speaker. It isn't cut off at the window's edge while any of him is in sight.</summary>
public sealed class BubbleFollower : RectTransformFollower
{
    private const float Gap = 8; // screen points between the bubble and the edge
    private const float LargestSpeaker = 200; // from his middle to his side
    private const float ArrowReach = 60; // farther from its place, the arrow would point past him

    /// <summary>Its center is at the place of this object.</summary>
    public RectTransform box = null!;

    public SceneObject arrow = null!;

    protected override Vector2 FindPlace(Vector2 source)
    {
        var window = new Vector2(Screen.Width, Screen.Height);
        var near = Vector2.Clamp(source, new Vector2(-LargestSpeaker), window + new Vector2(LargestSpeaker));
        var wanted = near + positionOffset;
        var margin = box.Size * targetTransform!.Transform.WorldScale.ToVector2() / 2 + new Vector2(Gap);
        var place = Vector2.Clamp(wanted, margin, Vector2.Max(window - margin, margin));
        arrow.SetActive(Vector2.Distance(place, wanted) < ArrowReach);
        return place + source - near;
    }
}
