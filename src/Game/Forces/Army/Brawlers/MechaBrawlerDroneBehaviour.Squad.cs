using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Army;

// The events that remove all drones: the death of the mecha, and the recall or swap of its squad.
public sealed partial class MechaBrawlerDroneBehaviour
{
    private readonly Action<HealthBehaviour> onDeath;
    private readonly Action<SquadBehaviour?, SquadBehaviour?> onChangeSquad;
    private readonly Action<SquadBehaviour, SquadBehaviour> onSwapped;
    private readonly Action<SquadBehaviour> onRecalled;

    private SquadMemberBehaviour? squadMember;
    private SquadBehaviour? squad;        // the squad whose events it listens to
    private PlayerControllerBase? player; // the player whose events it listens to

    public MechaBrawlerDroneBehaviour()
    {
        onDeath = _ => DestroyAllDrones();
        onChangeSquad = (_, joined) => ListenTo(joined);
        onSwapped = (_, _) => DestroyAllDrones();
        onRecalled = recalled =>
        {
            if (recalled == squad) DestroyAllDrones();
        };
    }

    public override void OnPooled()
    {
        base.OnPooled();
        sprite.FlipX = false;
        ListenTo(null);
        activeDrones.Forget();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        squadMember = Get<SquadMemberBehaviour>();
        if (squadMember != null) squadMember.EventChangeSquad.Add(onChangeSquad);
        if (health != null) health.EventDeath.Add(onDeath);
    }

    protected override void OnStart()
    {
        if (squadMember != null) ListenTo(squadMember.squad);
    }

    protected override void OnDestroy()
    {
        ListenTo(null);
        if (squadMember != null) squadMember.EventChangeSquad.Remove(onChangeSquad);
        if (health != null) health.EventDeath.Remove(onDeath);
    }

    private void ListenTo(SquadBehaviour? joined)
    {
        if (squad != null) squad.EventSquadSwapCompleted.Remove(onSwapped);
        if (player != null) player.EventSquadRecalled.Remove(onRecalled);
        squad = joined;
        player = joined == null ? null : targetable!.GetPlayerController();
        if (squad != null) squad.EventSquadSwapCompleted.Add(onSwapped);
        if (player != null) player.EventSquadRecalled.Add(onRecalled);
    }
}
