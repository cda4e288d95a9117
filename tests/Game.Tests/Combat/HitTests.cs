using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Combat;

public sealed class HitTests
{
    private readonly ProjectileHitDataAsset blast, spark;

    public HitTests()
    {
        _ = new Field();
        Clips.Add("ground", "air", "spark");
        blast = Asset("ground", "air");
        spark = Asset("spark", "spark");
    }

    private static ProjectileHitDataAsset Asset(string ground, string air) => new()
    {
        configurations = [new ProjectileHitConfiguration { hitTemplate = HitTemplate(), groundHitAnimationName = ground, airHitAnimationName = air }],
    };

    private static Template HitTemplate() => Template.Build("hit", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Sprite>();
        o.Add<SpriteAnimator>();
        o.Add<LayerBehaviour>();
        o.Add<ProjectileHitScript>();
    });

    private static List<(string Clip, Vector2 Place)> Shown()
    {
        var hits = new List<ProjectileHitScript>();
        SceneObject.FindAll(hits);
        return [.. hits.Select(hit => (hit.Get<SpriteAnimator>()!.CurrentClip!.Name, hit.Transform.Position.ToVector2())).OrderBy(hit => hit.Item2.X)];
    }

    private void Arrive(TargetableBehaviour? target, float height, RangeType kind, bool onTarget = false)
    {
        var shot = Shots.Take<BulletProjectileScript>(Shots.Of<BulletProjectileScript>(b =>
        {
            b.bulletSpeed = 300;
            var effects = b.Object.Add<ProjectileHitConfigurationScript>();
            effects.hitConfiguration = blast;
            if (kind == RangeType.Area) effects.multipleTargetsHitConfiguration = spark;
        }));
        var payload = shot.Get<ProjectilePerformDamageScript>()!;
        (payload.Damage.rangeType, payload.Damage.areaDamageRange, payload.Damage.areaDamageReducedByDistance) = (kind, 50, false);
        (payload.targetGround, payload.explodeOnTarget) = (height < 40, onTarget);
        shot.Fire(new Vector3(0, 0, height), new Vector3(90, 0, height), target == null ? Shots.At(90, 0, height) : Shots.At(target), 0, 100);
    }

    [Theory]
    [InlineData(0, false, "ground", 90, 0)]
    [InlineData(60, false, "air", 90, 60)]
    [InlineData(60, true, "air", 100, 25)]
    public void One_clip_shows_where_it_hits(float height, bool onTarget, string clip, float x, float y)
    {
        var enemy = Field.AddUnit(Players.PLAYER_1, 100, 5, fill: t => t.targetPoint = new Vector2(0, 20));
        Arrive(enemy, height, RangeType.Ranged, onTarget);
        Assert.Equal([(clip, new Vector2(x, y))], Shown());
        GameLoop.Run(30);
        Assert.Empty(Shown());
    }

    [Fact]
    public void An_area_shows_itself_and_everybody_whom_it_hits()
    {
        Field.AddUnit(Players.PLAYER_1, 100, 5);
        Field.AddUnit(Players.PLAYER_1, 70, 0);
        Field.AddUnit(Players.PLAYER_1, 300, 0);
        Arrive(null, 0, RangeType.Area);
        Assert.Equal([("spark", new Vector2(70, 0)), ("ground", new Vector2(90, 0)), ("spark", new Vector2(100, 5))], Shown());
    }
}
