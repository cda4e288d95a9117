using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>
/// The additional lines that F1 shows over a battle: the ground, the points of the paths, what the player sees, and the quad trees used to
/// find units. Each player's tree has its own color.
/// </summary>
internal sealed class BattleLines : Component
{
    private const string Template = "developer/battle_lines";

    private static readonly Color[] playerColors = [Color.FromHex(0x58b0ff), Color.FromHex(0xff7a50), Color.FromHex(0xd890ff), Color.FromHex(0x9cf0a0)];

    private SceneObject? lines; // set when they are first shown in a battle

    protected override void OnFrame()
    {
        if (lines != null) lines.SetActive(DebugLines.Shown);
        else if (DebugLines.Shown && UniqueGameObjects.GetWorld() is { } world) lines = Make(world);
    }

    private static SceneObject Make(World world)
    {
        var lines = Assets.LoadTemplate(Template)!.Instantiate();
        foreach (var path in world.gamePaths) lines.Add<PathsDebugScript>().SetPath(path);
        for (var player = 0; player < Players.TOTAL_PLAYERS; player++)
        {
            if (world.GetPlayerController(player) == null) continue;
            var name = Players.GetPlayerName(player);
            QuadTreeTargetableDebugBehaviour.AddToSceneObjectAsChild(lines, "Quad trees", name, world.GetQuadTree(name)).color = playerColors[player];
        }
        if (VisionSystemScript.Instance is { Exists: true } vision)
            lines.Add<PlayerVisionGridImplementationDebugScript>().SetTeamVision(vision.GetPlayerVision(Players.PLAYER0));
        return lines;
    }
}
