using Quellmarch.Engine;
using Quellmarch.Services;

namespace Quellmarch.Menus;

/// <summary>Asks the player to rate the game, where it is sold by somebody who wants to know. The map doesn't wait for his answer.</summary>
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
