using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Shows the powers that the player has selected on the bar of a trial.</summary>
internal static class TrialPowers
{
    public static void Equip()
    {
        if (UniqueGameObjects.GetPowersUI() is var bar && bar != null)
            bar.Configure(GameManager.GetInstance().GetCurrentSavegame().GetSavegamePowers().GetSelectedPowers());
    }
}
