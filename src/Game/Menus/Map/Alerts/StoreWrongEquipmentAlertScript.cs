namespace Quellmarch.Menus;

/// <summary>A selected power has run out, or a better one isn't selected.</summary>
public sealed class StoreWrongEquipmentAlertScript : LevelSelectionAlert
{
    private const int Slots = 3;

    public bool considerUnequippedPowers;
    public bool considerEmptyEquippedPowers = true;

    public override bool CheckCondition()
    {
        if (!base.CheckCondition()) return false;
        var powers = Game.GetCurrentSavegame().GetSavegamePowers();
        var equipped = powers.GetSelectedPowers().OfType<Meta.Power>().ToList();
        if (considerEmptyEquippedPowers)
        {
            if (equipped.Exists(static power => power.count == 0)) return true;
            if (equipped.Count == Slots) return false;
        }

        return considerUnequippedPowers && powers.GetPowers().Exists(power => power.count > 0 && !equipped.Contains(power));
    }
}
