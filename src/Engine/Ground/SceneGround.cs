namespace Quellmarch.Engine.Ground;

/// <summary>The ground of the running scene, made of its <see cref="GroundArea"/>s and <see cref="GroundObstacle"/>s.</summary>
public static class SceneGround
{
    private static readonly List<GroundPiece> Pieces = [];
    private static WalkableGround ground = new();

    /// <summary>
    /// The ground to ask. A change made in a physics step counts from the end of that step on, every other one at once.
    /// </summary>
    public static WalkableGround Current
    {
        get
        {
            if (ground.HasChanges && !Time.InPhysicsStep)
                Settle();
            return ground;
        }
    }

    /// <summary>Lets the shapes follow their objects and builds the ground anew if that changed anything.</summary>
    internal static void Settle()
    {
        foreach (var piece in Pieces)
        {
            try { piece.Follow(); }
            catch (ArgumentException e) { Log.Exception(e, piece); }
        }
        ground.ApplyChanges();
    }

    internal static void BeginStep() => ground.BeginStep();

    internal static void Reset()
    {
        Pieces.Clear();
        ground = new WalkableGround();
    }

    /// <summary>A piece that was there before gives its former shape, which is used again.</summary>
    internal static GroundShape Add(GroundPiece piece, int area, GroundShape? former)
    {
        Pieces.Add(piece);
        // Its shape is drawn when the ground is next asked: by then its maker has put it in its place.
        ground.Changed(opensWays: false);
        return former is null || !ground.Return(former) ? ground.AddArea(area) : former;
    }

    internal static void Remove(GroundPiece piece, GroundShape shape)
    {
        Pieces.Remove(piece);
        ground.Remove(shape);
    }
}
