using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Casts one of the player's powers now and then, wherever that is allowed.</summary>
internal sealed class PowersAtRandom : Component
{
    /// <summary>The area where they are cast.</summary>
    public Vector2 from = new(300, 200), to = new(1900, 1050);

    private readonly List<(string Name, PowerControllerBase Power)> powers = [];
    private readonly Accumulator pause = new() { total = 2.5f };

    /// <summary>The powers that still count an instance on the field.</summary>
    public IEnumerable<string> StillCounting => powers.Where(static power => power.Power.InstancesInGame != 0).Select(static power => power.Name);

    protected override void OnStart()
    {
        foreach (var data in Assets.Load<InappConfigurationDataAsset>("", "InappsConfigurationData")!.inappConfigurations)
            powers.Add((data.inappConfigurationKey, new PowerControllerBase(data)));
    }

    protected override void OnPhysicsStep()
    {
        foreach (var (_, power) in powers) power.Update(Time.Delta);
        if (!pause.IsDue(Time.Delta)) return;
        var chosen = powers[Rng.Range(0, powers.Count)].Power;
        var place = new Vector2(Rng.Range(from.X, to.X), Rng.Range(from.Y, to.Y));
        if (chosen.IsReady() && chosen.CanInvoke(place)) chosen.InvokeSpecial(place);
    }
}
