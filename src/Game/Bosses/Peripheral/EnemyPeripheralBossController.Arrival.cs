using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Bosses;

// How he comes, and what the player reads of him.
public sealed partial class EnemyPeripheralBossController
{
    /// <summary>Seconds from the first sight of him until he hangs over his desk.</summary>
    public const float ArrivalTime = 5;

    private static readonly Vector2 besideHim = new(-250, 170);

    /// <summary>Points at him from the edge of the screen while he fights out of sight.</summary>
    public Template? warningTemplate;

    private BaseWarningScript? warning;

    /// <summary>Gives him his panel, and his bubble for the pauses. He needn't be on the field yet.</summary>
    public PeripheralBossFightView JoinHud(Template fightView, Template bubble)
    {
        BossFightView = fightView.Instantiate().Get<PeripheralBossFightView>()!;
        dialog = bubble.Instantiate().Get<UnitDialog>()!;
        dialog.SetTarget(Transform);
        dialog.SetPositionOffset(besideHim);
        var hud = UniqueGameObjects.GetGameHud()!;
        hud.AddElement(BossFightView.Object);
        hud.AddElement(dialog.Object);
        return BossFightView;
    }

    /// <summary>He comes down, and fights once he is there.</summary>
    public void ArriveToFight()
    {
        model.CinematicStart();
        Work.Call(this, ArrivalTime, BeginFight);
    }

    public void BeginFight() => Get<EnemyPeripheralBossAI>()!.Enabled = true;

    /// <summary>Whoever has his panel is also told where he is.</summary>
    internal void BeginPointing()
    {
        if (BossFightView == null || warningTemplate == null || warning != null) return;
        var marker = PoolManager.Spawn(warningTemplate);
        if (marker == null) return;
        warning = marker.Get<BaseWarningScript>()!;
        warning.SetReferenceTransform(Transform);
    }

    internal void StopPointing()
    {
        if (warning == null) return;
        warning.SetReferenceTransform(null);
        PoolManager.ReturnToPoolOrDestroy(warning.Object);
        warning = null;
    }
}
