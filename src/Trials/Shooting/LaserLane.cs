using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>A laser that burns its target for a while, and then rests.</summary>
internal sealed class LaserLane : Component
{
    public Template laser = null!;
    public Template shooter = null!;
    public Template target = null!;
    public Vector2 place = new(270, 0);
    public Vector3 muzzle = new(18, 0, 14);

    // Seconds.
    public float burning = 1.5f;
    public float resting = 1;

    protected override void OnStart()
    {
        var gun = Place(shooter, Vector2.Zero);
        var aim = new AttackTarget();
        aim.SetTarget(Place(target, place).Get<TargetableBehaviour>());
        var tracker = Place(laser, Vector2.Zero).Get<RayTrackerBehaviour>()!;
        (tracker.parent, tracker.parentOffset, tracker.target) = (gun, muzzle, aim.GetTargetPosition());

        var sign = new SceneObject("Sign", Object).Add<TextMesh>();
        (sign.Text, sign.Style) = (laser.Name, new TextStyle { Size = 15, Outline = 1.5f, Wraps = false });
        sign.Transform.Position = Transform.Position + new Vector3(0, -22, -200);
        Work.Start(this, Burn(gun.Get<GunScript>()!, tracker.Get<LaserRayBehaviour>()!, aim));
    }

    private IEnumerator<Wait> Burn(GunScript gun, LaserRayBehaviour ray, AttackTarget aim)
    {
        while (true)
        {
            ray.TurnOn();
            gun.StartFiring(aim);
            yield return Wait.Seconds(burning);
            ray.TurnOff();
            gun.StopFiring();
            yield return Wait.Seconds(resting);
        }
    }

    private SceneObject Place(Template template, Vector2 at)
    {
        var o = PoolManager.Spawn(template)!;
        o.Transform.Place(Transform.Position + at.ToVector3());
        return o;
    }
}
