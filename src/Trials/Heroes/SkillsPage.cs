using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// The skills that the hero has learned, applied in the same way as in stages. Each press raises a skill to the next level that adds
/// something new.
/// </summary>
internal sealed class SkillsPage : TrialPage
{
    private const int Halfway = 5;

    private static readonly string[] skills = ["Power 1", "Power 2", "Stats"];

    private readonly HeroData levels = new();
    private Configuration progression = null!;
    private Configuration plain = null!;

    public override string Title => "Skills";

    private HeroPage Page => Get<HeroPage>()!;

    public override IEnumerable<Trial> GetTrials()
    {
        for (var i = 0; i < skills.Length; i++)
        {
            var skill = i;
            yield return Offer(skills[i], levels.skillsLevel[i], level => levels.skillsLevel[skill] = level);
        }
        yield return Offer("Level", levels.level - 1, level => levels.level = level + 1, shown: 1);
    }

    /// <summary>Has to be called before he is created, because units only read their settings then.</summary>
    public void Teach(string hero)
    {
        levels.heroKey = hero;
        if (progression.GetConfiguration(hero, null) is not { } sections) return; // guest heroes have no skills
        foreach (var section in sections.GetKeys()!)
            foreach (var entity in sections.GetConfiguration(section, null)?.GetKeys() ?? [])
                if (plain.GetConfiguration(entity, null) is { } untaught)
                    GameSettings.currentGameSettings.SetConfiguration(entity, ConfigurationDictionaryImpl.CloneConfiguration(untaught, null));
        HeroProgression.Configure(GameSettings.currentGameSettings, levels, progression);
    }

    protected override void OnCreate()
    {
        progression = ConfigurationFactory.createConfigurationFromJSON(HeroesManagerImpl.HeroesSettingsFile);
        plain = GameSettings.CreateGameSettings();
    }

    private Trial Offer(string name, int level, Action<int> set, int shown = 0) =>
        new($"{name}: {level + shown}", level > 0 ? Tone.Green : Tone.Grey, () =>
        {
            var most = new ProgressionSystemCommonConfiguration().MaxHeroSkillLevel;
            set(level >= most ? 0 : level < Halfway ? Halfway : most);
            Page.Choose(Page.hero);
        });
}
