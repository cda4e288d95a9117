using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Bosses;

/// <summary>Shows a missile of the Raad's boss from below while it rises, and from above when it comes down.</summary>
public sealed class RaadBossProjectileScript : Component
{
    public ProjectileBaseScript projectile = null!;
    public Sprite projectileSprite = null!;
    [NameOf("sprite")] public string upSpriteName = "";
    [NameOf("sprite")] public string downSpriteName = "";

    private MissileLook look = null!;

    protected override void OnCreate()
    {
        look = new MissileLook(projectileSprite, upSpriteName, downSpriteName);
        projectile.EventFired.Add(HandleFired);
    }

    protected override void OnDestroy() => projectile.EventFired.Remove(HandleFired);

    protected override void OnLateFrame() => look.Turn(projectile.GetDirection());

    private void HandleFired(ProjectileBaseScript fired) => look.Fire();
}
