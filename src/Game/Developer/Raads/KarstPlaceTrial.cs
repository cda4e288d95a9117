using System.Numerics;
using Quellmarch.Bosses;
using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>Orders everything from what lies around Karst.</summary>
internal sealed class KarstPlaceTrial : Component
{
    public RaadBossWallScript wall = null!;

    protected override void OnStart() =>
        TrialColumn.Add(this, new Vector2(-64, 0),
            ("Break wall", wall.DestroyWall),
            ("Wall falls", wall.FinishExplosions));
}
