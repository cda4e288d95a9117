using Quellmarch.Hud;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>A menu button that makes a capsule pick up a mecha and bring it back.</summary>
internal sealed class SwapMechaQuickMenuActionBehaviour : QuickMenuActionBehaviourAdapter
{
    public MechaSwapScript mechaSwapScript = null!;
    public SceneObject mecha = null!;

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        base.ActionConfirmed(quickMenu, button);
        Swap();
    }

    public void Swap()
    {
        if (!mecha.ActiveSelf) return;
        mechaSwapScript.StartSwap(mecha, () =>
        {
            Log.Info("Swap!");
            mecha.SetActive(true);
        });
        mecha.SetActive(false);
    }
}
