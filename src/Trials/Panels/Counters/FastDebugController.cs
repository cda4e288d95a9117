using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Counts frames and units in every frame without allocating memory.</summary>
internal sealed class FastDebugController : Component
{
    public float fpsUpdateInterval = 0.25f;
    public FastNumberLabel fpsLabel = null!;

    private readonly List<DebugTeamUnitFastCount> teams = [];
    private readonly FrameRateAccumulatedCounter fps = new(0);

    public void AddTeam(string player, FastNumberLabel label)
    {
        var count = new DebugTeamUnitFastCount(label);
        count.SetUnits(UniqueGameObjects.GetWorld()!.GetPlayerUnits(player));
        teams.Add(count);
    }

    protected override void OnLateFrame()
    {
        foreach (var team in teams) team.Update();
        fps.SetUpdateInterval(fpsUpdateInterval);
        fps.Update(Time.Delta);
        fpsLabel.SetNumber(fps.GetFPS());
    }
}
