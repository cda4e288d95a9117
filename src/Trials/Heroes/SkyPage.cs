using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Interface;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Things that fall from the sky without a power, and pilots who come out of lost mechas.</summary>
internal sealed class SkyPage : TrialPage
{
    private const int Shower = 6;
    private const string SeatUpgrade = "upgrade_eject_pilot";

    private static readonly string[] mechas = ["mecha_brawler", "mecha_flamewalker", "mecha_shellstorm"];

    /// <summary>Where things fall, and how far around that point.</summary>
    public SceneObject target = null!;
    public float spread = 120;

    public MeteoriteControllerScript meteorites = null!;

    public override string Title => "Sky";

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    private static bool HaveSeats =>
        GameSettings.currentGameSettings.GetConfigurationFromPath($"{mechas[0]}.{SeatUpgrade}", null)!.GetBool("enabled", false);

    private Vector3 Somewhere => target.Transform.Position + new Vector3(Rng.Range(-spread, spread), Rng.Range(-spread, spread), 0);

    public override IEnumerable<Trial> GetTrials()
    {
        yield return new Trial("Squad", Tone.Blue, () => Player.LaunchDropshipDelay(SquadType.ARMY_RANGER, 0, Somewhere));
        yield return new Trial("Mechas", Tone.Blue, () => Player.LaunchDropshipDelay(SquadType.MECHA_BRAWLER, 0, Somewhere));
        yield return new Trial("Big meteorite", Tone.Red, () => meteorites.SendMeteorite(target.Name, "", 0));
        yield return new Trial("Shower", Tone.Red, DropShower);
        yield return new Trial("Ejector seats", HaveSeats ? Tone.Green : Tone.Grey, static () => SetSeats(!HaveSeats));
        yield return new Trial("Destroy a mecha", Tone.Gold, DestroyMecha);
        yield return new Trial("Pilots call", Tone.Gold, CallMechas);
    }

    /// <summary>Only affects mechas that are created afterward.</summary>
    private static void SetSeats(bool on)
    {
        foreach (var mecha in mechas) GameSettings.currentGameSettings.SetValue($"{mecha}.{SeatUpgrade}.enabled", on);
    }

    /// <summary>Ends the waiting time of pilots on the ground.</summary>
    private static void CallMechas()
    {
        var pilots = new List<MechaPilotCallMechaActionBehaviour>();
        SceneObject.FindAll(pilots);
        foreach (var pilot in pilots) pilot.cooldown.Fill();
    }

    private void DropShower()
    {
        for (var i = 0; i < Shower; i++) meteorites.SendSmallMeteorite(Somewhere, i * 0.3f, withWarning: true);
    }

    private static void DestroyMecha()
    {
        foreach (var squad in UniqueGameObjects.GetWorld()!.GetSquads())
            if (squad.squadFamily == SquadFamily.MECHA && squad.squadSlots.Find(static slot => slot.unit != null) is { } slot)
            {
                slot.unit!.GetHealthComponent()!.Kill();
                return;
            }
    }
}
