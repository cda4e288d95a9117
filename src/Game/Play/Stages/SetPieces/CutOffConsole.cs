using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>
/// While this is on, no way leads to the console, and nobody can take it. A hero who flies or lands there needs no way, so the player is told why
/// nothing happens.
/// </summary>
[Requires(typeof(CapturableScript))]
public sealed class CutOffConsole : Component
{
    [NameOf("text")] private const string Reason = "REFUSED_CUT_OFF";

    private readonly Accumulator look = new() { total = 0.5f };
    private CapturableScript console = null!;
    private SquadOrder? answered; // once is enough for each order that ends here
    private PoolableGameObjectStructReference remark;

    protected override void OnCreate() => console = Get<CapturableScript>()!;

    protected override void OnEnable() => console.SetCapturable(false);

    protected override void OnDisable()
    {
        console.SetCapturable(true);
        if (remark.Reference is { Exists: true } text) PoolManager.ReturnToPoolOrDestroy(text);
    }

    protected override void OnPhysicsStep()
    {
        if (!look.IsDue(Time.Delta) || !BattleNotices.IsTime || UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return;
        if (player.GetMainHeroSquad() is not { Exists: true } hero || hero.Order == answered || !IsHere(hero)) return;
        if (UniqueGameObjects.GetScrollManager() is not { } view || !view.IsInsideCamera(Transform.Position)) return;
        answered = hero.Order;
        if (remark.Reference == null) remark.Reference = player.ShowRemark(Transform.Position.ToVector2(), Reason);
    }

    /// <summary>Not if he only flies past.</summary>
    private bool IsHere(HeroSquadBehaviour hero) => !hero.IsTeleporting && !hero.IsMoving() && hero.GetHeroUnit() is { Exists: true } unit
        && unit.Get<TargetableBehaviour>() is { IsActiveAndEnabled: true } body && body.IsAlive()
        && body.CollidesRange(Transform.Position.ToVector2(), console.range);
}
