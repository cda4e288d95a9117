using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>A list on the screen to select one of the powers that the player takes along.</summary>
internal sealed class SelectPowerDebugScript : Component
{
    [NameOf("setting")] private const string Surge = "power_vozovadu_surge", Strike = "power_orbital_strike", Doom = "power_titandoom";

    private static readonly string[] powerIds = [Surge, Strike, Doom];

    /// <summary>The slot of that power.</summary>
    public int powerIndex;

    private static SavegamePowers Powers => GameManager.GetInstance().GetSavegames().GetCurrentSavegame().GetSavegamePowers();

    /// <summary>Nothing is selected if the slot has a power that isn't in the list.</summary>
    public void ChangePower(int selectedIndex)
    {
        if (selectedIndex >= 0) Powers.SetSelectedPower(powerIds[selectedIndex], powerIndex);
    }

    protected override void OnCreate()
    {
        var list = Get<DropDown>()!;
        list.Options = [.. powerIds];
        list.Changed.Add(ChangePower);
    }

    protected override void OnEnable() => Get<DropDown>()!.Index = Array.IndexOf(powerIds, Powers.GetSelectedPowers().ElementAtOrDefault(powerIndex)?.powerKey);
}
