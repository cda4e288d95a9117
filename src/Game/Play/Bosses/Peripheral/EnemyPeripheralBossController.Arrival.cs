using Quellmarch.Battlefield;
using Quellmarch.Hud;

namespace Quellmarch.Bosses;

// His arrival, and his panel and texts on the HUD.
public sealed partial class EnemyPeripheralBossController
{
    /// <summary>Seconds from the moment he appears until he hovers over his desk.</summary>
    public const float ArrivalTime = 5;

    /// <summary>Points at him from the edge of the screen while he is fighting out of sight.</summary>
    public Template? warningTemplate;

    private BaseWarningScript? warning;

    /// <summary>Creates his panel and the speech bubble for the pauses. He doesn't need to be on the field yet.</summary>
    public PeripheralBossFightView JoinHud(Template fightView, Template bubble)
    {
        BossFightView = fightView.Instantiate().Get<PeripheralBossFightView>()!;
        BossFightView.SetBoss(GetInChildren<HealthBehaviour>(includeInactive: true)!);
        dialog = bubble.Instantiate().Get<UnitDialog>()!;
        dialog.SetTarget(Transform);
        var hud = UniqueGameObjects.GetGameHud()!;
        hud.AddElement(BossFightView.Object);
        hud.AddElement(dialog.Object);
        return BossFightView;
    }

    /// <summary>He comes down, and starts fighting when he has arrived.</summary>
    public void ArriveToFight()
    {
        model.CinematicStart();
        Work.Call(this, ArrivalTime, BeginFight);
    }

    public void BeginFight() => Get<EnemyPeripheralBossAI>()!.Enabled = true;

    /// <summary>Players who see his panel also see where he is.</summary>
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
        warning.Release();
        warning = null;
    }
}
