using Quellmarch.Engine.Drawing;

namespace Quellmarch.Battlefield;

/// <summary>
/// One player's fog, drawn as grid cells: nothing on visible cells, a thin veil on those seen before. Stages use the soft fog of
/// <see cref="FogOfWarTextureScript"/> instead; both together are too dark.
/// </summary>
public sealed class FogOfWarVisionSystemVersion1 : Component
{
    public int player;

    /// <summary>If false, nothing is drawn, but it still remembers what was seen.</summary>
    public bool fogEnabled = true;

    /// <summary>If false, unseen areas are covered with <see cref="unseenColor"/>.</summary>
    public bool semiTransparentEnabled = true;

    public Color visitedColor = new(0, 0, 0, 0.2f);
    public Color hiddenColor = new(0, 0, 0, 0.5f);
    public Color unseenColor = Color.Black;

    public MeshRenderer quads = null!;

    private readonly Accumulator fogUpdateCooldown = new() { total = 0.5f };
    private PlayerVisionGridImplementation? teamVision;
    private bool[,] visited = new bool[0, 0];

    /// <summary>Changes the color of unseen areas to the lighter <see cref="hiddenColor"/>.</summary>
    public void Reveal() => semiTransparentEnabled = true;

    protected override void OnStart()
    {
        var system = VisionSystemScript.Instance;
        if (system == null) return;
        teamVision = (PlayerVisionGridImplementation)system.GetPlayerVision(player);
        visited = new bool[teamVision.GetGridN(), teamVision.GetGridM()];
        fogUpdateCooldown.Fill();
    }

    protected override void OnLateFrame()
    {
        if (teamVision == null) return;
        fogUpdateCooldown.Increase(Time.Delta);
        if (!fogUpdateCooldown.IsFull() && quads.Visible == fogEnabled) return;
        fogUpdateCooldown.Reset();
        quads.Visible = fogEnabled;
        quads.Mesh.Clear();
        for (var j = 0; j < teamVision.GetGridM(); j++) RefreshRow(teamVision, j);
    }

    /// <summary>Combines equal neighboring cells to one rectangle.</summary>
    private void RefreshRow(PlayerVisionGridImplementation grid, int j)
    {
        var (start, color) = (0, Color.Clear);
        for (var i = 0; i < grid.GetGridN(); i++)
        {
            var next = Look(grid, new GridCoordinates(i, j));
            if (next == color) continue;
            Cover(grid, start, i, j, color);
            (start, color) = (i, next);
        }
        Cover(grid, start, grid.GetGridN(), j, color);
    }

    private Color Look(PlayerVisionGridImplementation grid, GridCoordinates cell)
    {
        if (grid.InsideVision(grid.GridToWorld(cell) + new Vector2(grid.GetGridWidth(), grid.GetGridHeight()) / 2))
        {
            visited[cell.i, cell.j] = true;
            return Color.Clear;
        }
        if (visited[cell.i, cell.j]) return visitedColor;
        return semiTransparentEnabled ? hiddenColor : unseenColor;
    }

    private void Cover(PlayerVisionGridImplementation grid, int from, int to, int j, Color color)
    {
        if (!fogEnabled || color.A <= 0 || from == to) return;
        var corner = grid.GridToWorld(new GridCoordinates(from, j));
        quads.Mesh.AddQuad(new Rect(corner.X, corner.Y, (to - from) * grid.GetGridWidth(), grid.GetGridHeight()), color.Premultiplied());
    }
}
