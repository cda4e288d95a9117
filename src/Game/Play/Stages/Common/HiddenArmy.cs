using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Hides the player's soldiers during a film, and stops the towers from shooting.</summary>
public sealed class HiddenArmy
{
    private readonly List<SceneObject> hidden = [];

    public void Hide()
    {
        var squads = new List<SquadBehaviour>();
        SceneObject.FindAll(squads); // also those that nobody leads
        foreach (var squad in squads)
        {
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.ActiveSelf) Hide(slot.unit);
            Hide(squad.Object);
        }
        var towers = new List<TowerScript>();
        SceneObject.FindAll(towers);
        foreach (var tower in towers)
            tower.Get<StunActionScript>()?.Stun();
    }

    public void Show()
    {
        foreach (var soldier in hidden)
            if (soldier != null) soldier.SetActive(true);
        hidden.Clear();
    }

    private void Hide(SceneObject soldier)
    {
        soldier.SetActive(false);
        hidden.Add(soldier);
    }
}
