using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Command;

/// <summary>Shows on the ground what an armed power would hit, and whether it can be cast there.</summary>
public sealed class StandalonePowerAreaCursorScript : Component
{
    /// <summary>A cross, also for powers without an area.</summary>
    public SceneObject genericAreaCursor = null!;

    /// <summary>The color of the cross where the power can't be cast.</summary>
    public Color notCastableColor = Color.White;

    public SceneObject genericAreaTransform = null!, genericAreaNotCastableTransform = null!;

    /// <summary>Shown in the middle of the area of a power that builds a tower.</summary>
    public SceneObject powerTowerCursorSprite = null!;

    /// <summary>How far the squad that comes with a power can shoot.</summary>
    public SceneObject reachRing = null!;

    private const float areaPerScale = 50;

    // Where each power's settings have its radius.
    private static readonly (string Power, string Block, string Area)[] areas =
    [
        ("power_structure_minitower", ".impactAreaDamage", "areaDamageRange"),
        ("power_titandoom", ".bomb", "range"),
        ("power_proximity_bollard", ".impactAreaDamage", "areaDamageRange"),
        ("power_frostbite_bomb", ".power_frostbite_area", "range"),
        ("power_orbital_strike", "", "area"),
    ];

    private string? shown; // the key of the power
    private bool hasArea;
    private Sprite cross = null!;

    public void Show(string powerKey, Vector2 place, bool castable)
    {
        if (shown != powerKey) ActivateCursorOf(powerKey);
        Transform.Position = new Vector3(place, Transform.Position.Z);
        UpdateAreaCasteable(castable);
    }

    public void TurnOffAllAreaCursors()
    {
        (shown, hasArea) = (null, false);
        genericAreaCursor.SetActive(false);
        powerTowerCursorSprite.SetActive(false);
        genericAreaTransform.SetActive(false);
        genericAreaNotCastableTransform.SetActive(false);
        reachRing.SetActive(false);
    }

    public void ActivateGenericCrossCursor()
    {
        TurnOffAllAreaCursors();
        genericAreaCursor.SetActive(true);
    }

    /// <summary>The area is a radius in world units.</summary>
    public void ActivateAreaCursor(float area)
    {
        ActivateGenericCrossCursor();
        ConfigureGenericArea(area);
        UpdateAreaCasteable(castable: true);
    }

    public void ActivatePowerTowerAreaCursor(float area)
    {
        ActivateAreaCursor(area);
        powerTowerCursorSprite.SetActive(true);
    }

    public void UpdateAreaCasteable(bool castable)
    {
        cross.Color = castable ? Color.White : notCastableColor;
        genericAreaTransform.SetActive(castable && hasArea);
        genericAreaNotCastableTransform.SetActive(!castable && hasArea);
    }

    protected override void OnCreate()
    {
        cross = genericAreaCursor.Get<Sprite>()!;
        TurnOffAllAreaCursors();
    }

    private void ActivateCursorOf(string powerKey)
    {
        var area = AreaOf(powerKey);
        if (area <= 0) ActivateGenericCrossCursor();
        else if (powerKey == areas[0].Power) ActivatePowerTowerAreaCursor(area);
        else ActivateAreaCursor(area);
        ShowReach(ReachOf(powerKey));
        shown = powerKey;
    }

    private void ShowReach(float reach)
    {
        reachRing.SetActive(reach > 0);
        var scale = reach * Utils.RANGE_TO_RANGE_INDICATOR_SCALE;
        reachRing.Transform.LocalScale = new Vector3(scale, scale * Utils.RANGE_MULTIPLIER, 1);
    }

    private void ConfigureGenericArea(float area)
    {
        hasArea = true;
        var scale = new Vector3(area / areaPerScale, area / areaPerScale, 1);
        genericAreaTransform.Transform.LocalScale = genericAreaNotCastableTransform.Transform.LocalScale = scale;
    }

    /// <summary>0 if the power brings no squad that shoots.</summary>
    private static float ReachOf(string powerKey)
    {
        var squad = GameSettings.currentGameSettings.GetConfigurationFromPath(powerKey + "_squad", null);
        return squad?.GetConfigurationFromPath("range", null)?.GetFloat("maxRange") ?? 0;
    }

    /// <summary>0 if the power has no area or no settings.</summary>
    private static float AreaOf(string powerKey)
    {
        foreach (var (power, block, area) in areas)
            if (power == powerKey) return GameSettings.currentGameSettings.GetConfigurationFromPath(power + block, null)?.GetFloat(area) ?? 0;
        return 0;
    }
}
