using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Turns one pet into the other, which continues to the same destination unless it has a new order by then.</summary>
public sealed class HeroSparasMinionSwapController : Component, Poolable
{
    [NameOf("clip")] public string acidRatSwapEffectClip = "";
    [NameOf("clip")] public string notadogSwapEffectClip = "";
    public SpriteAnimator spriteAnimator = null!;
    public Sprite sprite = null!;

    private Clip? secondAnimation;
    private PoolableStructReference<SquadBehaviour> newSquad;
    private SquadOrder? order;
    private Vector2 oldRallyPoint;
    private bool savedRally;

    public void StartSwap(SquadBehaviour oldSquad, SquadBehaviour newSquad, bool toAcidRat)
    {
        SceneObject oldUnit = oldSquad.GetSquadUnit(0)!, newUnit = newSquad.GetSquadUnit(0)!;
        this.newSquad.Reference = newSquad;
        order = newSquad.Order;
        Transform.Place(oldUnit.Transform.Position);
        sprite.FlipX = newUnit.GetInChildren<Sprite>(includeInactive: true)!.FlipX = oldUnit.GetInChildren<Sprite>()!.FlipX;
        var movement = oldUnit.Get<NavMovementBehaviour>()!;
        savedRally = movement.IsMoving();
        if (savedRally) oldRallyPoint = movement.GetDestination();
        newUnit.Get<UnitSwapScript>()!.ConfigureFrom(oldUnit.Get<UnitSwapScript>()!);
        oldSquad.DismissSquad(playSound: false);

        Clip rat = SpriteCache.Instance.GetAnimation(acidRatSwapEffectClip), dog = SpriteCache.Instance.GetAnimation(notadogSwapEffectClip);
        secondAnimation = toAcidRat ? rat : dog;
        spriteAnimator.PlayFromFrame(toAcidRat ? dog : rat, 0);
    }

    public void OnPooled()
    {
        savedRally = false;
        order = null;
        secondAnimation = null;
        newSquad.Reference = null;
    }

    protected override void OnCreate() => spriteAnimator.Completed.Add(EventAnimationCompleted);

    protected override void OnDestroy() => spriteAnimator.Completed.Remove(EventAnimationCompleted);

    private void EventAnimationCompleted(SpriteAnimator animator, Clip clip)
    {
        if (secondAnimation is { } next)
        {
            secondAnimation = null;
            spriteAnimator.PlayFromFrame(next, 0);
        }
        else EndSwap();
    }

    private void EndSwap()
    {
        if (newSquad.Reference is { } squad) ActivateNewSquad(squad);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void ActivateNewSquad(SquadBehaviour squad)
    {
        foreach (var slot in squad.GetSquadSlots())
        {
            if (slot.unit == null) continue;
            slot.unit.SetActive(true);
            if (savedRally && squad.Order == order) slot.unit.Get<ChangeRallyPointBehaviour>()!.ChangeRallyPoint(oldRallyPoint, showFeedback: false);
        }
    }
}
