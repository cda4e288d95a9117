using Quellmarch.Controls;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Uses the additional space for the faces on devices with a mouse.</summary>
[Order(-100)] // before the buttons are created
public sealed class StandaloneHeroroomViewAdapter : Component
{
    public RectTransform[] scrollTransforms = [], positionTransforms = [];
    public float scrollTransformsWidth = 360, positionTransformOffsetX = 112;
    public LayoutGroup gridLayout = null!;
    public int gridLayoutColumnCount = 3, heroesComingSoonCount = 4;

    protected override void OnCreate()
    {
        if (!PlatformInputConfiguration.IS_STANDALONE_VERSION) return;
        foreach (var list in scrollTransforms) list.Width = scrollTransformsWidth;
        foreach (var moved in positionTransforms) moved.AnchoredPosition += new System.Numerics.Vector2(positionTransformOffsetX, 0);
        gridLayout.Columns = gridLayoutColumnCount;
        if (GetInChildren<HeroRoomButtonGroupScriptImp>(includeInactive: true) is HeroRoomButtonGroupScriptImp faces)
            faces.heroesComingSoonCount = heroesComingSoonCount;
    }
}
