using Quellmarch.Developer;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Whether the test scenes for shots and hits show what they are meant to show.</summary>
public sealed class ShotTrialsTests : SceneTest
{
    [Fact]
    public void A_shot_with_several_effects_hurts_and_slows_each_one_around_its_target()
    {
        Play("impacts");
        GameLoop.RunSeconds(0.5f);
        var struck = new List<(string Name, float Damage)>();
        var near = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Where(static bug => bug.GetPosition().Y < 300).ToList();
        foreach (var bug in near) bug.health!.EventDamageReceived.Add((_, blow) => struck.Add((bug.Transform.Position.ToString(), blow.damage)));
        PointAt(near[0].GetPosition());
        InputFeed.Tap(Key.Alpha5);
        GameLoop.RunSeconds(3);
        Assert.Equal(3, near.Count);
        Assert.All(near, static bug => Assert.NotNull(bug.modifiers!.GetModifier<GenericModifier>()));
        Assert.Equal(3, near.Select(static bug => bug.modifiers!.GetModifier<GenericModifier>()).Distinct().Count());
        Assert.Single(struck, static blow => blow.Damage == 200); // the direct one
        Assert.Equal(3, struck.Where(static blow => blow.Damage is > 0 and < 200).Select(static blow => blow.Name).Distinct().Count());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(Key.Alpha1)]
    [InlineData(Key.Alpha2)]
    public void A_bullet_pushes_whom_it_hits_away_from_where_it_came(Key key)
    {
        Play("knockback");
        GameLoop.RunSeconds(0.5f);
        var target = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0];
        var before = target.GetPosition();
        PointAt(before - new Vector2(150, 0));
        InputFeed.Tap(key);
        GameLoop.RunSeconds(2);
        Assert.InRange(target.GetPosition().X - before.X, 3, 6);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_click_on_an_insect_marks_it_and_another_takes_the_mark_away()
    {
        Play("first_target");
        GameLoop.RunSeconds(0.5f);
        var insect = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)[0];
        foreach (var isMarked in (bool[])[true, false])
        {
            PointAt(insect.GetPosition() + new Vector2(0, 15));
            InputFeed.Tap(Key.Mouse0);
            GameLoop.RunSeconds(0.1f);
            Assert.Equal(isMarked, insect.IsManualTarget(PlayerFlags.Player0));
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void Pieces_fly_out_of_an_explosion_are_seen_and_are_gone_when_they_land()
    {
        Play("explosions");
        GameLoop.RunSeconds(0.5f);
        PointAt(new Vector2(400, 250));
        InputFeed.Tap(Key.Mouse0);
        GameLoop.RunSeconds(0.15f);
        var pieces = new List<ExplosionsTestParticleScript>();
        SceneObject.FindAll(pieces);
        Assert.Equal(6, pieces.Count);
        Assert.All(pieces, static piece => Assert.InRange(piece.GetInChildren<Sprite>()!.Alpha, 0.3f, 0.99f));
        GameLoop.RunSeconds(1);
        pieces.Clear();
        SceneObject.FindAll(pieces);
        Assert.Empty(pieces);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Weapons_without_anybody_behind_them_fire_along_the_ground()
    {
        Play("many_weapons");
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<PerformanceParticleSpawnerScript>()!.SetWeapons(4); // the last one has missiles
        GameLoop.RunSeconds(1.5f);
        Assert.InRange(SceneObject.FindFirst<MissileBehaviour>()!.GetPosition().Z, 0, 50);
    }

    private static void PointAt(Vector2 place) => InputFeed.MovePointer(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(place));
}
