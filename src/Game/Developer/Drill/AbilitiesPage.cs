using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>What the squad in view can do besides its attack, and when. A press makes it ready at once.</summary>
internal sealed class AbilitiesPage : TrialPage
{
    private readonly List<GenericAbilityBase> abilities = [];

    public override string Title => "Abilities";

    public override IEnumerable<Trial> GetTrials()
    {
        abilities.Clear();
        Get<SquadsPage>()!.ForEach(unit =>
        {
            foreach (var component in unit.Components)
                if (component is GenericAbilityBase ability) abilities.Add(ability);
        });
        foreach (var ability in abilities)
            yield return new Trial($"{Shorten(ability.GetType().Name)} {GetState(ability)}", GetTone(ability), () => ability.SetReady(true));
    }

    private static string GetState(GenericAbilityBase ability) =>
        !ability.abilityEnabled ? "off" : ability.IsRunning() ? "now" : ability.cooldown.IsFull() ? "ready" : $"{ability.cooldown.GetPercentage()} %";

    private static Tone GetTone(GenericAbilityBase ability) =>
        !ability.abilityEnabled ? Tone.Grey : ability.IsRunning() ? Tone.Gold : ability.cooldown.IsFull() ? Tone.Green : Tone.Blue;

    private static string Shorten(string type)
    {
        foreach (var part in (string[])["Script", "Behaviour", "Action", "Ability"]) type = type.Replace(part, "");
        return type;
    }
}
