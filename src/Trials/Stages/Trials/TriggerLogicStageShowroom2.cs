using System.Diagnostics;
using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// A showroom without a hero: Brawlers beside a nest that is almost destroyed. The log shows how long it takes to create towers and
/// snipers.
/// </summary>
internal sealed class TriggerLogicStageShowroom2 : TriggerLogicStageShowroom
{
    private const int Copies = 10;
    private const float Gap = 70;

    [NameOf("object")] private const string Nest = "EnemyFellwrightSpawner1", Yard = "Checkpoint";

    /// <summary>Each template is instantiated this many times, in a row that starts at the first place.</summary>
    public Template[] measured = [];
    public Vector2 firstPlace;

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        SceneObject.Find(Nest)!.GetHealthComponent()!.currentHealth = 1;
        GenericLogic.SpawnSquad(SceneObject.Find(Yard)!.Transform.Position.ToVector2(), SquadType.MECHA_BRAWLER, doTeleportAnim: true);
        var clock = Stopwatch.StartNew();
        for (var row = 0; row < measured.Length; row++)
            for (var i = 0; i < Copies; i++) measured[row].Instantiate().Transform.Place((firstPlace + new Vector2(i, row) * Gap).ToVector3());
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"time insumed: {clock.Elapsed.TotalSeconds}"));
    }
}
