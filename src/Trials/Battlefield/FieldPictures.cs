using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Shows what happens on the field: units flash red when they are hit, and explosions are visible.</summary>
internal sealed class FieldPictures : Component
{
    private const float FlashSeconds = 0.4f;

    public Template passing = null!;

    /// <summary>Plays a clip once at a place.</summary>
    public void Show(string clip, Transform at, bool flip = false)
    {
        var picture = PoolManager.Spawn(passing)!;
        picture.Transform.Place(at.Position);
        picture.Get<Sprite>()!.FlipX = flip;
        picture.Get<SpriteAnimator>()!.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
    }

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var unit in world.GetAllUnits()) Watch(unit);
        world.EventEntityAdded.Add(Watch);
    }

    private void Watch(TargetableBehaviour unit)
    {
        if (unit.health != null) unit.health.EventDamageReceived.Add(Flash);
    }

    private static void Flash(HealthBehaviour health, DamageData damage) =>
        Tween.Tint(health.GetInChildren<Sprite>()!.Object, Color.White, FlashSeconds).From(Color.FromHex(0xFF3020));
}
