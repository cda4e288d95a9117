using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Selects the three powers in the bar. A new power replaces the oldest one.</summary>
internal sealed class PowersPage : TrialPage
{
    private const string Prefix = "power_";
    private const string Dropgun = "power_structure_minitower"; // has its own place

    public List<string> powers = [];
    public int stock = 9;

    public override string Title => "Powers";

    private static InappsUIScript Bar => UniqueGameObjects.GetPowersUI()!;

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var data in Bar.GetConfiguration().inappConfigurations)
            if (data.inappConfigurationKey != Dropgun)
            {
                var key = data.inappConfigurationKey;
                yield return new Trial(key[Prefix.Length..].Replace('_', ' '), powers.Contains(key) ? Tone.Green : Tone.Grey, () => Choose(key));
            }
        yield return new Trial("Fill stock", Tone.Gold, Fill);
        yield return new Trial("Recharge", Tone.Gold, Recharge);
    }

    protected override void OnStart() => Fill();

    private static void Recharge()
    {
        Bar.GetDropgunPower().GetPower()?.Cooldown.Fill();
        foreach (var view in Bar.PowerupsViews) view.GetPower()?.Cooldown.Fill();
    }

    private void Choose(string key)
    {
        if (!powers.Remove(key)) powers.RemoveAt(0);
        powers.Add(key);
        Fill();
    }

    private void Fill() => Bar.Configure([.. powers.Select(key => new Power { powerKey = key, count = stock })]);
}
