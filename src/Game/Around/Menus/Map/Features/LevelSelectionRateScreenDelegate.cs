using Quellmarch.Services;

namespace Quellmarch.Menus;

/// <summary>Asks the player to rate the game in editions that have a rating system. The map doesn't wait for the answer.</summary>
public sealed class LevelSelectionRateScreenDelegate : LevelSelectionFeatureActionDelegate
{
    private RateSystem? rateSystem;

    public override void PlayInit() { }

    public override void PlayShow(Action completed)
    {
        if (Exists(rateSystem) && rateSystem.CheckShowConditions()) rateSystem.ShowRateWindow();
        completed();
    }

    public override void PlayHide(bool animate) { }

    protected override void OnCreate() => rateSystem = SceneObject.FindFirst<RateSystem>();
}
