using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>One tower turns into a different one, and back with the next click.</summary>
internal sealed class TowerSwapTestSceneScript : Component
{
    public SceneObject towerA = null!, towerB = null!;
    public TowerSwapScript towerSwap = null!;

    protected override void OnStart()
    {
        towerSwap.Object.SetActive(false);
        TrialKeys.Of(this).Released(Key.Mouse0, "one tower turns into the other", Swap);
    }

    private void Swap()
    {
        towerB.SetActive(false);
        if (towerSwap.Object.ActiveSelf) return;
        towerSwap.Object.SetActive(true);
        towerSwap.EventSourceTowerDisappear.Add(static swap => swap.GetSourceTower()!.SetActive(false));
        towerSwap.EventTargetTowerAppear.Add(static swap => swap.GetTargetTower()!.SetActive(true));
        towerSwap.EventSwapCompleted.Add(_ => Finish());
        towerSwap.Swap(towerA, towerB);
    }

    private void Finish()
    {
        towerSwap.Object.SetActive(false);
        (towerA, towerB) = (towerB, towerA);
    }
}
