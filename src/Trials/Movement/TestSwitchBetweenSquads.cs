using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Heroes;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Moves the view from one of the player's squads to the next. Heroes are left out.</summary>
internal sealed class TestSwitchBetweenSquads : Component
{
    private const float CameraSeconds = 0.3f;

    /// <summary>These squads are in the scene, and get their members when it starts.</summary>
    public SquadBehaviour[] squads = [];

    private readonly PoolableReferenceList<SelectionSquareIndicatorScript> selectionIndicators = new();
    private readonly List<SelectionSquareIndicatorScript> shown = [];
    private int nextSelectedSquad;

    public void SelectNextSquad()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var playerSquads = world.GetPlayerUnits(Players.PLAYER_0)
            .Select(static unit => unit.Get<SquadBehaviour>()).Where(static squad => squad != null && squad is not HeroSquadBehaviour).ToList();
        if (playerSquads.Count == 0) return;
        var index = nextSelectedSquad % playerSquads.Count;
        nextSelectedSquad = index + 1;
        var next = playerSquads[index]!;
        UniqueGameObjects.GetScrollManager()!.TweenCameraPosition(next.Transform.Position.ToVector2(), round: true, CameraSeconds, Easing.QuadOut);
        Mark(next, world.EffectsController!);
    }

    protected override void OnStart()
    {
        foreach (var squad in squads) squad.SpawnUnits();
        TrialKeys.Of(this).Released(Key.Tab, "to the next squad", SelectNextSquad);
    }

    private void Mark(SquadBehaviour squad, EffectsController effects)
    {
        shown.Clear();
        selectionIndicators.Get(shown);
        selectionIndicators.Clear();
        foreach (var indicator in shown) indicator.Hide();
        foreach (var slot in squad.squadSlots)
        {
            if (slot.unit == null) continue;
            var indicator = effects.CreateHeroSelectionIndicator();
            indicator.Show(slot.unit.GetTargetable()!);
            selectionIndicators.Add(indicator);
        }
    }
}
