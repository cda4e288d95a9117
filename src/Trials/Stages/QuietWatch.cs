using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Records when a player has had nothing to decide for a long time, because no visible enemy is near any of the player's units, or could only
/// watch the fight: energy is full, all squads are out and no power is ready.
/// </summary>
internal sealed class QuietWatch(List<string> notes)
{
    public const int LongestQuiet = 20, LongestIdle = 30; // seconds

    private const double LookAgain = 0.5, Recharge = 40; // seconds; a power takes about so long

    private double next, charge = Recharge, full;
    private PowerDropgunViewScript? gun;
    private bool hasThrownGun;

    public Spell Quiet { get; } = new("nothing to decide", LongestQuiet, notes);

    public Spell Idle { get; } = new("nothing to send or to use", LongestIdle, notes);

    public void Look()
    {
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        if (TriggerLogic.Current is not { InCinematicMode: false })
        {
            EndBoth(); // there is a film to watch
            return;
        }
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var isFull = player.Get<PlayerEnergyScript>() is { } energy && energy.GetTotalEnergy() > 0 && energy.IsFull();
        if (isFull) full += LookAgain;
        Quiet.Set(!EnemyScouts.IsPlayerBusy(UniqueGameObjects.GetWorld()!));
        var usesPower = UsesPower();
        Idle.Set(isFull && !CanSendSquad(player) && !usesPower);
    }

    public void End()
    {
        EndBoth();
        if (full > LongestQuiet) notes.Add($"energy was full for {full:0} s altogether");
    }

    private void EndBoth()
    {
        Quiet.Set(false);
        Idle.Set(false);
    }

    private static bool CanSendSquad(ArmyPlayerController player) => player.Get<PlayerActionsContainer>()!.GetAllActions()
        .OfType<PlayerActionDeploySquad>().Any(deploy => !player.IsLocked(deploy) && player.CanPerformAction(deploy) == PlayerActionPerformResult.OK);

    /// <summary>
    /// People use whatever is ready, one after the other, and the hero lands when he can. Our players may save it; then it counts as used, and
    /// has to charge.
    /// </summary>
    private bool UsesPower()
    {
        if (gun == null && UniqueGameObjects.GetPowersUI() is { } powers) (gun = powers.GetDropgunPower()).EventPowerExecuted.Add(() => hasThrownGun = true);
        if (hasThrownGun)
        {
            hasThrownGun = false;
            charge = 0;
            return true;
        }
        var ready = CanThrowGun() ? 1 : 0;
        if (UniqueGameObjects.GetMainHeroPortrait() is { Exists: true, Object.ActiveInScene: true } hero)
            ready += (hero.IsDeployEnabled() ? 1 : 0) + (IsReady(hero.GetPower(0)) ? 1 : 0) + (IsReady(hero.GetPower(1)) ? 1 : 0);
        charge += ready * LookAgain; // so a hero who lands again shortens the wait
        if (ready == 0 || charge < Recharge) return false;
        charge = 0;
        return true;

        static bool IsReady(HeroPortraitUIPowerScript? power) => power is { Exists: true } && power.CanInvoke();
    }

    private static bool CanThrowGun() => UniqueGameObjects.GetPowersUI()?.GetDropgunPower() is { Exists: true } gun
        && gun.CanBeSelected() && gun.GetPower()!.IsReady();
}
