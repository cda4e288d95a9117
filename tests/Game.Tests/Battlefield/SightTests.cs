using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class SightTests
{
    private readonly FogOfWarMultipleVisionScript hub;
    private readonly FogOfWarVisionSystemVersion1 fog;

    public SightTests()
    {
        _ = new Field();
        hub = Template.Build("FogOfWar", o =>
        {
            o.Add<VisionSystemScript>();
            var cells = o.Add<FogOfWarVisionSystemVersion1>();
            cells.quads = o.Add<MeshRenderer>();
            o.Add<FogOfWarMultipleVisionScript>().fogs.Add(cells);
            o.Add<FogLastViewSystem>().markerTemplate = Template.Build("marker", marker =>
            {
                marker.Add<PoolableBehaviour>();
                marker.Add<FogLastViewObjectScript>();
            });
            o.Add<PlayerTemporaryVisionSystem>().temporaryVisionTemplate = Template.Build("vision", vision =>
            {
                vision.Add<PoolableBehaviour>();
                vision.Add<PlayerTemporaryVision>().vision = vision.Add<FixedUnitVisionScript>();
            });
        }).Instantiate().Get<FogOfWarMultipleVisionScript>()!;
        fog = hub.GetSelectedFog();
    }

    private static PlayerVision Sight => VisionSystemScript.Instance!.GetPlayerVision(Players.PLAYER0);

    [Fact]
    public void Enemies_are_seen_and_selectable_only_near_own_units()
    {
        Assert.Equal(Players.PLAYER0, hub.GetSelectedPlayer());
        var soldier = Field.AddUnit(Players.PLAYER_0, -900);
        var enemy = Field.AddUnit(Players.PLAYER_1, 600);

        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
        Assert.False(enemy.IsSelectable());
        Assert.False(soldier.InsideVision(enemy));

        soldier.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(enemy.Object));
        Assert.True(enemy.IsSelectable());
        Assert.True(soldier.InsideVision(enemy));

        soldier.Object.DestroyNow();
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
    }

    [Fact]
    public void A_unit_from_the_pool_is_seen_and_sees_from_its_new_place()
    {
        var template = Field.UnitTemplate(Players.PLAYER_0, fill: unit => unit.Object.Add<PoolableBehaviour>());
        var enemy = Field.AddUnit(Players.PLAYER_1, 600);
        var soldier = PoolManager.Spawn(template)!;
        soldier.Transform.Place(new Vector3(500, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(enemy.Object));

        PoolManager.ReturnToPoolOrDestroy(soldier);
        GameLoop.RunSeconds(0.1);
        Assert.Same(soldier, PoolManager.Spawn(template));
        soldier.Transform.Place(new Vector3(-900, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
        Assert.True(Sight.InsideVision(new Vector2(-900, 0)));
    }

    /// <summary>Spitters outrange the sight of a tower.</summary>
    [Fact]
    public void Whoever_hits_from_the_dark_is_seen_as_long_as_he_goes_on()
    {
        var victim = Field.AddUnit(Players.PLAYER_0, -600);
        var attacker = Field.AddUnit(Players.PLAYER_1, 200);
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(attacker.Object));
        for (var hit = 0; hit < 3; hit++)
        {
            victim.health!.doDamage(new DamageData(attacker.Object, 1, DamageType.Normal, RangeType.Ranged));
            attacker.Transform.Place(new Vector3(200 + 200 * hit, 0, 0));
            GameLoop.RunSeconds(4);
            Assert.True(VisiblityLayers.IsVisible(attacker.Object));
        }
        GameLoop.RunSeconds(2);
        Assert.True(VisiblityLayers.IsHidden(attacker.Object));
    }

    /// <summary>A cell of the grid can be dark although the light of a soldier reaches into it.</summary>
    [Fact]
    public void Nobody_hides_on_lit_ground()
    {
        var soldier = Field.AddUnit(Players.PLAYER_0, 0);
        var enemy = Field.AddUnit(Players.PLAYER_1, 0);
        for (var x = 0; x < 64; x += 9)
        {
            soldier.Transform.Place(new Vector3(x, 0, 0));
            enemy.Transform.Place(new Vector3(x + 255, 0, 0));
            GameLoop.RunSeconds(0.1);
            Assert.True(VisiblityLayers.IsVisible(enemy.Object) && soldier.InsideVision(enemy));
            Assert.True(VisionSystemScript.Instance!.InsideTeamVision(Players.PLAYER0, enemy)); // his blood is seen too
        }
    }

    /// <summary>They would flicker while squads walk past at the limit of their sight.</summary>
    [Fact]
    public void Wrecks_stay_visible_in_the_fog_once_they_were_seen_but_not_in_their_next_life()
    {
        var template = Template.Build("wreck", static wreck =>
        {
            wreck.Add<PoolableBehaviour>();
            wreck.Add<VisibleComponent>().isRemembered = true;
        });
        var soldier = Field.AddUnit(Players.PLAYER_0, -900);
        var wreck = PoolManager.Spawn(template)!;
        wreck.Transform.Place(new Vector3(600, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(wreck));
        soldier.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(wreck));
        soldier.Transform.Place(new Vector3(-900, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(wreck));
        PoolManager.ReturnToPoolOrDestroy(wreck);
        GameLoop.RunSeconds(0.1);
        Assert.Same(wreck, PoolManager.Spawn(template));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(wreck));
    }

    /// <summary>Each mark is removed exactly as it was added, wherever the world is.</summary>
    [Fact]
    public void Eyes_open_an_ellipse_and_leave_nothing_behind()
    {
        var grid = new PlayerVisionGridImplementation(new Bounds(new Vector3(1000, 500, 0), new Vector3(2048, 1024, 0)));
        Vector2 place = new(1000, 500), aside = new(64, 0), above = new(0, 48);
        var eyes = grid.CreateVisionUnit(place, 64);
        Assert.All([place, place + aside, place - aside, place + above, place - above], seen => Assert.True(grid.InsideVision(seen)));
        Assert.False(grid.InsideVision(place + aside + above));

        eyes.Update(new Vector2(5000, 500), 250); // far outside
        eyes.Update(place, 250);
        eyes.Remove();
        Assert.False(grid.InsideVision(place));
    }

    /// <summary>No cell is farther off than its own size.</summary>
    [Fact]
    public void The_grid_sees_nearly_what_eyes_see()
    {
        var (grid, exact) = (new PlayerVisionGridImplementation(new Bounds(Vector3.Zero, new Vector3(2048, 2048, 0))), new PlayerVisionImplementation());
        foreach (var vision in new PlayerVision[] { grid, exact }) vision.CreateVisionUnit(new Vector2(10, 20), 250);
        for (var x = -400; x <= 400; x += 10)
            for (var y = -400; y <= 400; y += 10)
            {
                var distance = new Vector2(x - 10, (y - 20) / 0.75f).Length();
                if (MathF.Abs(distance - 250) > 100) Assert.Equal(exact.InsideVision(new Vector2(x, y)), grid.InsideVision(new Vector2(x, y)));
            }
    }

    /// <summary>The grid alone is up to a cell off, which refused the hero on ground that was clearly lit.</summary>
    [Theory]
    [InlineData(250, 240, true)]
    [InlineData(250, 300, false)]
    [InlineData(620, 610, true)] // a station that sees far
    [InlineData(620, 640, false)]
    [InlineData(0, 0, false)] // soldiers who see nothing
    public void Only_lit_ground_can_be_used(float range, float distance, bool isLit)
    {
        var grid = new PlayerVisionGridImplementation(new Bounds(Vector3.Zero, new Vector3(2048, 2048, 0)));
        for (var x = 0; x < 64; x += 9)
        {
            var eyes = grid.CreateVisionUnit(new Vector2(x, 20), range);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) Assert.Equal(isLit, grid.IsLit(new Vector2(x + side * distance, 20)));
            eyes.Remove();
            Assert.False(grid.IsLit(new Vector2(x, 20)));
        }
        Assert.Equal(range > 0, FogLight.GetReach(range) > 0);
    }

    [Fact]
    public void A_structure_stays_in_memory_until_its_place_is_seen_empty()
    {
        var pictures = new[] { "bud", "grown" }.Select(name => new SpriteDefinition(name, default, default, new Vector2[4])).ToList();
        var nest = Field.AddUnit(Players.PLAYER_1, 600, fill: targetable =>
        {
            var sprite = targetable.Object.Add<Sprite>();
            sprite.FlipX = true;
            sprite.SetSprite(new SpriteCollection("Nest", Texture.White, pictures), 0);
            targetable.Object.Add<FogLastViewConfiguratorScript>();
        });
        var scout = Field.AddUnit(Players.PLAYER_0, -900);
        GameLoop.RunSeconds(0.2);
        Assert.False(IsRemembered()); // never seen

        scout.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.2);
        Assert.False(IsRemembered()); // the structure itself is visible

        var model = nest.Get<Sprite>()!;
        model.TakesPictures = false; // it grows beyond the edge of the screen
        model.SetSprite("grown");
        scout.Transform.Place(new Vector3(-900, 0, 0));
        GameLoop.RunSeconds(2);
        var picture = Assert.Single(Memories());
        Assert.Equal((true, 0.8f, 600f), (picture.FlipX, picture.Alpha, picture.Transform.Position.X));
        Assert.Equal("grown", picture.Definition?.Name);

        nest.Object.DestroyNow();
        GameLoop.RunSeconds(0.2);
        Assert.True(IsRemembered()); // nobody saw it go

        scout.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.2);
        Assert.False(IsRemembered());

        static bool IsRemembered() => Memories().Count > 0;

        static List<Sprite> Memories()
        {
            var markers = new List<FogLastViewObjectScript>();
            SceneObject.FindAll(markers);
            var sprites = new List<Sprite>();
            foreach (var marker in markers) marker.Object.GetAllInChildren(sprites);
            return sprites.FindAll(sprite => sprite.Visible);
        }
    }

    [Fact]
    public void The_place_of_a_fallen_soldier_stays_in_sight_for_a_while()
    {
        var (fallen, recalled) = (Field.AddUnit(Players.PLAYER_0, -700), Field.AddUnit(Players.PLAYER_0, 700));
        GameLoop.RunSeconds(0.1);
        fallen.health!.SetFactor(0);
        fallen.Object.SetActive(false);
        recalled.Object.SetActive(false);
        GameLoop.RunSeconds(2.8);
        Assert.True(Sight.InsideVision(new Vector2(-700, 0)));
        Assert.False(Sight.InsideVision(new Vector2(700, 0)));
        GameLoop.RunSeconds(0.4);
        Assert.False(Sight.InsideVision(new Vector2(-700, 0)));
    }

    [Fact]
    public void A_second_fade_keeps_the_goal_of_the_first()
    {
        var template = Template.Build("ward", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<PlayerTemporaryVision>().vision = o.Add<FixedUnitVisionScript>(); // as in the fog's own template
        });
        var ward = Utils.CreateTemporaryVision(template, Players.PLAYER_0, 300, new Vector2(0, 300), duration: 2, fadeInTime: 0.5f)!;
        GameLoop.RunSeconds(0.2);
        var eyes = ward.Get<FixedUnitVisionScript>()!;
        Assert.InRange(eyes.GetVisionRange(), 1, 299);
        eyes.FadeIn(0.5f);
        GameLoop.RunSeconds(0.7);
        Assert.Equal(300, eyes.GetVisionRange());
        Assert.True(Sight.InsideVision(new Vector2(0, 300)));

        GameLoop.RunSeconds(1.5);
        Assert.False(ward.ActiveInScene);
        Assert.False(Sight.InsideVision(new Vector2(0, 300)));
    }

    [Fact]
    public void Sight_at_a_place_does_not_follow_whoever_was_watched_before()
    {
        var template = Template.Build("ward", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<PlayerTemporaryVision>().vision = o.Add<FixedUnitVisionScript>();
        });
        var first = PoolManager.Spawn(template)!;
        first.Get<PlayerTemporaryVision>()!.Watch(Players.PLAYER0, Field.AddUnit(Players.PLAYER_1, 600), 100, seconds: 0.1f);
        GameLoop.RunSeconds(0.3);
        Assert.Same(first, Utils.CreateTemporaryVision(template, Players.PLAYER_0, 300, new Vector2(-600, 0), duration: 2, fadeInTime: 0));
        GameLoop.RunSeconds(0.1);
        Assert.Equal(-600, first.Transform.Position.X);
    }

    [Fact]
    public void The_fog_of_cells_is_open_where_one_sees_and_thin_where_one_saw()
    {
        var scout = Field.AddUnit(Players.PLAYER_0, -600);
        GameLoop.RunSeconds(0.6);
        Assert.Equal((0, 128), (Darkness(-600), Darkness(600)));

        scout.Transform.Place(new Vector3(600, 0, 0));
        GameLoop.RunSeconds(0.6);
        Assert.Equal((51, 0), (Darkness(-600), Darkness(600)));

        fog.fogEnabled = false;
        GameLoop.RunSeconds(0.1);
        Assert.Empty(fog.quads.Mesh.Vertices.ToArray());

        int Darkness(float x)
        {
            var corners = fog.quads.Mesh.Vertices;
            for (var i = 0; i < corners.Length; i += 4)
                if (corners[i].Place.X <= x && corners[i + 2].Place.X > x && corners[i].Place.Y <= 0 && corners[i + 2].Place.Y > 0) return corners[i].Color.A;
            return 0;
        }
    }

    /// <summary>Damage depends on the events of clips, so these must continue.</summary>
    [Fact]
    public void A_hidden_unit_changes_its_picture_when_it_is_seen_again()
    {
        var pictures = new[] { "first", "second", "third" }.Select(name => new SpriteDefinition(name, default, default, new Vector2[4])).ToList();
        var sheet = new SpriteCollection("Enemy", Texture.White, pictures);
        var enemy = Field.AddUnit(Players.PLAYER_1, 600, fill: targetable => targetable.Object.Add<Sprite>().SetSprite(sheet, 0));
        var scout = Field.AddUnit(Players.PLAYER_0, -900);
        var sprite = enemy.Get<Sprite>()!;
        GameLoop.RunSeconds(0.1);
        sprite.SetSprite("second");
        sprite.SetSprite("third");
        Assert.Equal("first", sprite.Definition!.Name);

        scout.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.Equal("third", sprite.Definition!.Name);
    }
}
