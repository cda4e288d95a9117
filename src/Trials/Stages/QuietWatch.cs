using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Records when a player has had nothing to decide for a long time, because no visible enemy is near any of the player's units or could be hit
/// by the gun, or could only watch the fight: energy is full, all squads are out and no power is ready. In the last third of the battle, a ready
/// power is no decision; using it is one, and so are losses and squads on their way.
/// </summary>
internal sealed class QuietWatch(List<string> notes, PressWatch press)
{
    public const int LongestQuiet = 20, LongestIdle = 30; // seconds

    private const double LookAgain = 0.5, Recharge = 40; // seconds; a power takes about so long

    private readonly HashSet<Component> buttons = []; // their presses are counted
    private readonly List<(double Time, string Clock, bool IsIdle, bool IsIdleLate)> looks = []; // only the end shows which are late
    private double next, charge = Recharge, full;
    private bool hasUsedPower;

    public Spell Quiet { get; } = new("nothing to decide", LongestQuiet, notes);

    public Spell Idle { get; } = new("nothing to send or to use", LongestIdle, notes);

    public void Look()
    {
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        if (TriggerLogic.Current is not { InCinematicMode: false })
        {
            Quiet.Set(false); // there is a film to watch
            looks.Add((Time.Now, StoryRecord.Clock, false, false));
            return;
        }
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var isFull = player.Get<PlayerEnergyScript>() is { } energy && energy.GetTotalEnergy() > 0 && energy.IsFull();
        if (isFull) full += LookAgain;
        var world = UniqueGameObjects.GetWorld()!;
        Quiet.Set(!EnemyScouts.IsPlayerBusy(world) && !CanThrowGun(world));
        var (isUsed, isReady) = LookAtPowers();
        var waits = isFull && !isUsed && !CanSendSquad(player);
        looks.Add((Time.Now, StoryRecord.Clock, waits && !isReady, waits && !press.IsHurt && !world.GetSquads().Exists(static squad => squad.IsMoving())));
    }

    public void End()
    {
        Quiet.Set(false);
        foreach (var (index, look) in looks.Index())
            Idle.Set(index < looks.Count * 2 / 3 ? look.IsIdle : look.IsIdleLate, look.Time, look.Clock);
        Idle.Set(false);
        if (full > LongestQuiet) notes.Add($"energy was full for {full:0} s altogether");
    }

    private static bool CanThrowGun(World world) => UniqueGameObjects.GetPowersUI()?.GetDropgunPower() is { Exists: true } gun && IsReady(gun)
        && world.GetPlayerUnits(Players.PLAYER_1).Exists(static enemy =>
            enemy.targetType == TargetType.Unit && enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object));

    private static bool IsReady(PowerDropgunViewScript gun) => gun.CanBeSelected() && gun.GetPower()!.IsReady();

    private static bool CanSendSquad(ArmyPlayerController player) => player.Get<PlayerActionsContainer>()!.GetAllActions()
        .OfType<PlayerActionDeploySquad>().Any(deploy => !player.IsLocked(deploy) && player.CanPerformAction(deploy) == PlayerActionPerformResult.OK);

    /// <summary>
    /// People use whatever is ready, one after the other, and the hero lands when he can. Our players may save it; then it is ready once, and has
    /// to charge again.
    /// </summary>
    private (bool IsUsed, bool IsReady) LookAtPowers()
    {
        var ready = 0;
        if (UniqueGameObjects.GetPowersUI()?.GetDropgunPower() is { Exists: true } gun)
        {
            if (buttons.Add(gun)) gun.EventPowerExecuted.Add(() => hasUsedPower = true);
            if (IsReady(gun)) ready++;
        }
        if (UniqueGameObjects.GetMainHeroPortrait() is { Exists: true, Object.ActiveInScene: true } hero)
        {
            if (hero.IsDeployEnabled()) ready++;
            for (var i = 0; i < 2; i++)
            {
                if (hero.GetPower(i) is not { Exists: true } power) continue;
                if (buttons.Add(power)) power.EventPowerPressed.Add(_ => hasUsedPower = true);
                if (power.CanInvoke()) ready++;
            }
        }
        charge += ready * LookAgain; // so a hero who lands again shortens the wait
        if (!hasUsedPower && (ready == 0 || charge < Recharge)) return (false, false);
        var isUsed = hasUsedPower;
        (hasUsedPower, charge) = (false, 0);
        return (isUsed, !isUsed);
    }
}
