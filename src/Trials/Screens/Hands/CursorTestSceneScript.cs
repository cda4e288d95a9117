using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>The pointer over units, ground and HUD, with the player's selected powers.</summary>
internal sealed class CursorTestSceneScript : BaseTestSceneScript
{
    protected override void OnStart()
    {
        base.OnStart();
        var owned = GameManager.GetInstance().GetCurrentSavegame().GetSavegamePowers();
        UniqueGameObjects.GetPowersUI()?.Configure(owned.GetSelectedPowers(), owned);
    }
}
