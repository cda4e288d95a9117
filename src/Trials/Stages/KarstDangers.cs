using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Heroes;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Where Karst is visibly about to strike, and how to avoid it.</summary>
internal sealed class KarstDangers
{
    private const float Impact = 68; // his stones keep a little farther from the Rarozira, who only has to stand still
    private const float Fire = 85, Beam = 75, Orb = 80;
    private const float Step = 30; // the distance between two checked points of a path
    private const int Directions = 12, Deadly = 10;
    private const int FirstLeg = 3; // counts for more, because the rest of the way can become safe

    private readonly List<ProjectileWarningDecal> warnings = [];
    private readonly List<RaadBossLaserRayScript> beams = [];
    private readonly List<EnemyRaadQuantumProjectileController> orbs = [];
    private readonly List<RaadBossFireAreaEffectModel> fires = [];
    private bool isSlow;

    public bool AreBombsFalling => warnings.Count > 0;

    public void Look()
    {
        Find(warnings);
        Find(beams);
        Find(orbs);
        Find(fires);
    }

    /// <summary>Returns the place. If the squad can't go there safely, returns the best place to wait, or to walk around the danger.</summary>
    public Vector2 FindSafe(SquadBehaviour squad, Vector2 place)
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        var here = squad.Transform.Position.ToVector2();
        isSlow = squad is RaroziraSquadBehaviour;
        var (best, least) = (place, FirstLeg * CountDangers(here, place));
        Try(here);
        Try(squad.rallyPoint); // whoever changes his mind on the way gets nowhere
        for (var far = 60; far <= 240 && least > 0; far += 60)
            for (var i = 0; i < Directions; i++) Try(here + (Vector2.UnitX * far).Rotate(MathF.Tau * i / Directions).ApplyGamePerspective());
        return best;

        void Try(Vector2 other)
        {
            var dangers = FirstLeg * CountDangers(here, other) + CountDangers(other, place);
            if (dangers < least && player.IsWalkableTerrain(other)) (best, least) = (other, dangers);
        }
    }

    private static void Find<T>(List<T> into) where T : Component
    {
        into.Clear();
        SceneObject.FindAll(into);
    }

    /// <summary>Counts the dangers along the way and especially at its end.</summary>
    private int CountDangers(Vector2 here, Vector2 place)
    {
        var steps = (int)(Vector2.Distance(here, place) / Step) + 1;
        var dangers = IsSafe(place) && !IsBurning(place) ? 0 : Deadly;
        for (var i = 1; i < steps; i++)
        {
            var point = Vector2.Lerp(here, place, i / (float)steps);
            if (IsBelowBomb(point)) dangers += Deadly; // it can land in the meantime
            else if (!IsSafe(point) || isSlow && IsBurning(point)) dangers++; // soldiers run through fire
        }
        return dangers;
    }

    private bool IsBelowBomb(Vector2 place) => warnings.Exists(warning => Utils.IsInRange(PlaceOf(warning), place, Impact));

    private bool IsBurning(Vector2 place) => fires.Exists(fire => Utils.IsInRange(PlaceOf(fire), place, Fire));

    private bool IsSafe(Vector2 place) => !IsBelowBomb(place)
        && !beams.Exists(beam => Math.Abs(PlaceOf(beam).X - place.X) < Beam && place.Y < PlaceOf(beam).Y)
        && !orbs.Exists(orb => IsOnWay(orb.projectile, place));

    /// <summary>The path of an orb is visible.</summary>
    private static bool IsOnWay(MissileBehaviour orb, Vector2 place)
    {
        var start = PlaceOf(orb);
        var way = orb.AttackTarget.GetTargetPosition().ToVector2() - start;
        var part = Math.Clamp(Vector2.Dot(place - start, way) / Math.Max(1, way.LengthSquared()), 0, 1);
        return Utils.IsInRange(start + way * part, place, Orb);
    }

    private static Vector2 PlaceOf(Component thing) => thing.Transform.Position.ToVector2();
}
