namespace Quellmarch.Engine.Ground;

/// <summary>The ground of the running scene, made of its <see cref="GroundArea"/>s and <see cref="GroundObstacle"/>s.</summary>
public static class SceneGround
{
    private static readonly List<GroundPiece> pieces = [];
    private static WalkableGround ground = new();

    /// <summary>The ground to search. Changes made in a physics step take effect at the end of that step, all others immediately.</summary>
    public static WalkableGround Current
    {
        get
        {
            if (ground.HasChanges && !Time.InPhysicsStep)
                Settle();
            return ground;
        }
    }

    /// <summary>Moves the shapes to their objects and rebuilds the ground if that changed anything.</summary>
    internal static void Settle()
    {
        foreach (var piece in pieces)
        {
            try { piece.Follow(); }
            catch (ArgumentException e) { Log.Exception(e, piece); }
        }
        ground.ApplyChanges();
    }

    internal static void BeginStep() => ground.BeginStep();

    internal static void Reset()
    {
        pieces.Clear();
        ground = new WalkableGround();
    }

    /// <summary>A piece that was there before passes its former shape, which is reused.</summary>
    internal static GroundShape Add(GroundPiece piece, int area, GroundShape? former)
    {
        pieces.Add(piece);
        // Its shape is drawn at the next search. By then, the code that created it has moved it into place.
        ground.Changed(opensWays: false);
        return former is null || !ground.Return(former) ? ground.AddArea(area) : former;
    }

    internal static void Remove(GroundPiece piece, GroundShape shape)
    {
        pieces.Remove(piece);
        ground.Remove(shape);
    }
}
