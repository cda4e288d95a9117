using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class SteadyFireTests
{
    public SteadyFireTests() => _ = new Field();

    [Fact]
    public void Shots_of_all_kinds_allocate_nothing_once_their_pools_are_full()
    {
        Clips.Add("hit");
        var effect = Template.Build("hit", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<Sprite>();
            o.Add<SpriteAnimator>();
            o.Add<LayerBehaviour>();
            o.Add<ProjectileHitScript>();
        });
        var hit = new ProjectileHitDataAsset
        {
            configurations =
                [new ProjectileHitConfiguration { hitTemplate = effect, groundHitAnimationName = "hit", airHitAnimationName = "hit", fadeOutTime = 0.1f }],
        };
        void Show(ProjectileBaseScript shot) => shot.Object.Add<ProjectileHitConfigurationScript>().hitConfiguration = hit;

        var battery = new SceneObject("battery").Add<Battery>();
        battery.Target = Field.AddUnit(Players.PLAYER_1, 200, 0, 1e9f);
        battery.Bullet = Shots.Of<BulletProjectileScript>(b =>
        {
            b.bulletSpeed = 300;
            Show(b);
        });
        battery.Shell = Shots.Of<ParabolaBehaviour>(Show);
        battery.Missile = Shots.Of<MissileBehaviour>(Show);
        battery.Rocket = Shots.Of<SequentialMissileLauncherScript>(r => r.nextMissileTemplate = battery.Missile);
        GameLoop.RunSeconds(20);

        // The runtime may occasionally compile something meanwhile.
        var least = long.MaxValue;
        for (var i = 0; i < 10; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            GameLoop.Run(60);
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
        Assert.True(battery.Target.health!.currentHealth < 1e9f);
    }

    internal sealed class Battery : Component
    {
        public TargetableBehaviour Target = null!;
        public Template Bullet = null!, Shell = null!, Missile = null!, Rocket = null!;

        private readonly AttackTarget aim = new();
        private readonly Damage load = new() { minDamage = 1000, maxDamage = 1000, rangeType = RangeType.Ranged };
        private readonly List<string> enemies = [Players.PLAYER_1];
        private int step;

        protected override void OnPhysicsStep()
        {
            if (step++ % 5 != 0) return;
            aim.SetTarget(Target);
            var muzzle = new Vector3(0, 0, 10);
            Take<BulletProjectileScript>(Bullet).Fire(muzzle, aim.GetTargetPosition(), aim, 0, 0);
            Take<ParabolaBehaviour>(Shell).Fire(muzzle, aim.GetTargetPosition(), aim);
            Take<MissileBehaviour>(Missile).Fire(muzzle, aim);
            Take<SequentialMissileLauncherScript>(Rocket).Fire(muzzle, muzzle, aim, default);
        }

        private T Take<T>(Template template) where T : ProjectileBaseScript
        {
            var shot = PoolManager.Spawn(template)!;
            shot.Get<ProjectileDamageScript>()!.Configure(Object, load, enemies, null);
            return shot.Get<T>()!;
        }
    }
}
