using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Battlefield;

/// <summary>Shows the range of the selected object if it belongs to the player or to nobody.</summary>
[Requires(typeof(GUIFollowUnitScript))]
[Requires(typeof(RangeIndicatorScript))]
[Requires(typeof(ConvertToGUIRangeProviderScript))]
public sealed class CurrentSelectedObjectRangeScript : Component
{
    public float minRangeToShowRange = 10;

    private GameBackgroundTouchBehaviour? gameBackgroundTouch;
    private GUIFollowUnitScript guiFollowScript = null!;
    private RangeIndicatorScript newRangeScript = null!;
    private ConvertToGUIRangeProviderScript convertToGUIRangeProviderScript = null!;

    /// <summary>If null, the range is hidden.</summary>
    public void ConfigureRange(SceneObject? selection)
    {
        var shown = selection != null && HasRangeToShow(selection) ? selection : null;
        guiFollowScript.unit = shown;
        convertToGUIRangeProviderScript.Configure(shown);
        guiFollowScript.Enabled = newRangeScript.Enabled = convertToGUIRangeProviderScript.Enabled = shown != null;
        if (shown != null) newRangeScript.Show();
        else newRangeScript.Hide();
    }

    protected override void OnCreate()
    {
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        guiFollowScript = Get<GUIFollowUnitScript>()!;
        newRangeScript = Get<RangeIndicatorScript>()!;
        convertToGUIRangeProviderScript = Get<ConvertToGUIRangeProviderScript>()!;
    }

    protected override void OnEnable()
    {
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Add(OnSelectionChanged);
    }

    protected override void OnStart() => ConfigureRange(null);

    protected override void OnDisable()
    {
        if (gameBackgroundTouch != null) gameBackgroundTouch.EventSelectedGameObjectChanged.Remove(OnSelectionChanged);
    }

    private void OnSelectionChanged(GameBackgroundTouchBehaviour holder, SceneObject? selection) => ConfigureRange(selection);

    private bool HasRangeToShow(SceneObject o)
    {
        var provider = o.Get<RangeProvider>();
        if (!Exists(provider) || provider.GetEffectiveRange() < minRangeToShowRange) return false;
        var (targetable, player) = (o.Get<TargetableBehaviour>(), UniqueGameObjects.GetMainPlayer());
        return targetable == null || player != null && targetable.playerName == player.playerName;
    }
}
