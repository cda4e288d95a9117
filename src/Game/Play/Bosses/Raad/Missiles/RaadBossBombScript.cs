using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Bosses;

/// <summary>A bomb of the Raad's boss, with one picture for the way up and another for the way down.</summary>
public sealed class RaadBossBombScript : BossBombScript
{
    public Sprite projectileSprite = null!;
    [NameOf("sprite")] public string upSpriteName = "";
    [NameOf("sprite")] public string downSpriteName = "";

    private MissileLook look = null!;

    public override void Fire(SceneObject? damageSource, Vector3 origin, Vector3 targetPosition, Damage damage, List<string> targetPlayers)
    {
        base.Fire(damageSource, origin, targetPosition, damage, targetPlayers);
        look.Fire();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        look = new MissileLook(projectileSprite, upSpriteName, downSpriteName);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        look.Turn(parabolaBehaviour.GetDirection());
    }
}
