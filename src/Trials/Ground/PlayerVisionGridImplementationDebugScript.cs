using Quellmarch.Battlefield;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Shows the cells of a player's vision in the developers' view, with a line through each cell that the player currently sees.</summary>
internal sealed class PlayerVisionGridImplementationDebugScript : Component
{
    private static readonly Color yellow = new(1, 0.92f, 0.02f);

    private PlayerVisionGridImplementation? playerVision;

    public void SetTeamVision(PlayerVision? vision) => playerVision = vision as PlayerVisionGridImplementation;

    protected override void OnFrame()
    {
        if (!DebugLines.Shown || playerVision == null) return;
        var (columns, rows) = (playerVision.GetGridN(), playerVision.GetGridM());
        for (var j = 0; j <= rows; j++) DebugLines.Line(Corner(0, j), Corner(columns, j), yellow);
        for (var i = 0; i <= columns; i++) DebugLines.Line(Corner(i, 0), Corner(i, rows), yellow);
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < rows; j++)
            {
                var (low, high) = (Corner(i, j), Corner(i + 1, j + 1));
                if (playerVision.InsideVision((low + high) / 2)) DebugLines.Line(low, high, yellow);
            }
    }

    private Vector2 Corner(int i, int j) => playerVision!.GridToWorld(new GridCoordinates(i, j));
}
