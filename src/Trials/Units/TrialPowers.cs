using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Shows the powers that the player has selected on the bar of a trial.</summary>
internal static class TrialPowers
{
    public static void Equip()
    {
        UniqueGameObjects.GetPowersUI()?.Configure(GameManager.GetInstance().GetCurrentSavegame().GetSavegamePowers().GetSelectedPowers());
    }
}
