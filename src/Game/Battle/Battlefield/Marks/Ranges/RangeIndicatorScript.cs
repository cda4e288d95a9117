using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>A ring of small lines that shows a range.</summary>
public sealed class RangeIndicatorScript : Component
{
    private const string IconSprite = "units_range_indicator";

    /// <summary>Smaller rings only have half of the lines.</summary>
    private const float RangeForAll = 150;

    private const float SmallestChange = 0.1f;

    public int count = 24;

    /// <summary>An object with a <see cref="RangeProvider"/>. If content sets none, its own object is used.</summary>
    public SceneObject? rangeProviderObject;

    private Sprite[] rangeIcons = [];
    private RangeProvider? rangeProvider;
    private float currentRange = -1;

    public void Show()
    {
        foreach (var icon in rangeIcons) icon.Object.SetActive(true);
        currentRange = -1;
    }

    public void Hide()
    {
        foreach (var icon in rangeIcons) icon.Object.SetActive(false);
    }

    protected override void OnCreate()
    {
        rangeProvider = (rangeProviderObject == null ? Object : rangeProviderObject).Get<RangeProvider>();
        rangeIcons = new Sprite[count];
        for (var i = 0; i < count; i++)
        {
            var icon = new SceneObject($"{Object.Name}_icon_{i}", Object) { Layer = Object.Layer };
            rangeIcons[i] = icon.Add<Sprite>();
            rangeIcons[i].SetSprite(SpriteCache.Instance.GetSprite(IconSprite));
        }
    }

    protected override void OnLateFrame()
    {
        if (!Exists(rangeProvider)) return;
        var range = rangeProvider.GetEffectiveRange();
        if (Math.Abs(currentRange - range) < SmallestChange) return;
        currentRange = range;
        for (var i = 0; i < rangeIcons.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rangeIcons.Length);
            var icon = rangeIcons[i].Transform;
            icon.LocalPosition = new Vector3(range * cos, range * sin * Utils.RANGE_MULTIPLIER, 0);
            // The lines follow the ellipse: if they just faced the center, they would look crooked on the flattened ring.
            icon.LocalAngle = float.RadiansToDegrees(MathF.Atan2(cos * Utils.RANGE_MULTIPLIER, -sin));
            if (i % 2 == 1) icon.Object.SetActive(range > RangeForAll);
        }
    }
}
