using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class StructureCheckTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("structure-check-").FullName;

    public void Dispose()
    {
        Assets.OpenContent(GameFolders.Content);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Points_need_room_for_towers_and_an_owner_who_can_build()
    {
        GameLoop.Reset();
        Directory.CreateDirectory(Path.Combine(folder, "scenes"));
        Directory.CreateDirectory(Path.Combine(folder, "templates", "structures"));
        File.WriteAllText(Path.Combine(folder, "templates", "structures", "base.json"), """
            { "name": "Base", "components": [{ "type": "CheckpointArmyStructureScript", "structureDefinitions": [{ "offset": [80, 0] }] }] }
            """);
        File.WriteAllText(Path.Combine(folder, "scenes", "edge.json"), """
            [
              {
                "name": "Ground",
                "components": [
                  { "type": "GroundPicture", "picture": "edge", "planet": "Raads", "area": [0, 0, 400, 400] },
                  { "type": "GroundArea", "points": [[0, 0], [400, 0], [400, 400], [0, 400]] }
                ]
              },
              { "name": "Enemies", "components": [{ "type": "PlayerControllerBase", "playerName": "Enemies" }] },
              {
                "name": "Brink",
                "position": [350, 200],
                "components": [
                  { "type": "CheckpointScript", "currentPlayer": "Enemies", "teamHoldersLocation": [{ "player": "Enemies", "positions": [[40, 0], [60, 0]] }] }
                ]
              }
            ]
            """);
        Assets.OpenContent(folder);
        Assert.Equal(
        [
            "scenes/edge.json: Brink: \"Enemies\" has no structure for control points, but owns this one",
            "scenes/edge.json: Brink: a holder of \"Enemies\", [60, 0], lies off the walkable ground",
            "scenes/edge.json: Brink: the place to deploy squads, [80, 0], lies off the walkable ground",
        ], new StructureCheck(folder, static _ => true).Run().Select(problem => problem.ToString()));
    }

    [Fact]
    public void Specials_need_their_texts()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        var missing = new StructureCheck(GameFolders.Content, static key => !key.Contains("MINIGUN_1_TITLE")).Run();
        Assert.Equal("TOOLTIP_ARMY_TOWER_SPECIAL_MINIGUN_1_TITLE", Assert.Single(missing).Field);
    }
}
