using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>One squad is replaced by a second one under fire, and the next time the other way around.</summary>
internal sealed class SwapTestSceneSwapSquadScript : Component
{
    private const float Duration = 3;

    public SquadBehaviour sourceSquad = null!;
    public SquadBehaviour targetSquad = null!;
    public Template swapControllerTemplate = null!;

    protected override void OnStart()
    {
        sourceSquad.SpawnUnits();
        targetSquad.SpawnUnits();
        foreach (var slot in targetSquad.squadSlots) slot.unit!.SetActive(false);
        targetSquad.Object.SetActive(false);
        LastingEnemy.Prepare();
        TrialKeys.Of(this).Released(Key.Mouse1, "one squad gives way to the other", Swap);
    }

    private void Swap()
    {
        var swap = swapControllerTemplate.Instantiate().Get<SwapSquadControllerScript>()!;
        swap.Transform.Place(sourceSquad.Transform.Position);
        swap.EventSwapSquadCompleted.Add(_ =>
        {
            (sourceSquad, targetSquad) = (targetSquad, sourceSquad);
            swap.Object.Destroy();
        });
        swap.Swap(sourceSquad, targetSquad, Duration);
    }
}
