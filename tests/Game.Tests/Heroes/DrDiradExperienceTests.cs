using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Heroes;

public sealed class DrDiradExperienceTests
{
    [Theory]
    [InlineData("""{ "enabled": true, "multiplier": 1.25 }""", 430)] // in steps of ten
    [InlineData("""{ "enabled": true }""", 340)]
    [InlineData("""{ "enabled": false, "multiplier": 1.25 }""", 340)]
    public void A_stage_with_him_pays_more_experience_but_never_less(string settings, int experience)
    {
        _ = new Field();
        AudioSystem.AudioDisabled = true;
        new SceneObject(UniqueGameObjects.TRIGGER_PROCESSOR_ID).Add<TriggerProcessorScript>();
        var director = new SceneObject("Director").Add<TriggerLogicCampaign>();
        new SceneObject("Dr Dirad").Add<HeroDrDiradSpecialBonusXpScript>().OnConfiguration(Field.Settings($$"""{ "specialExtraXp": {{settings}} }"""));
        GameLoop.Run(3);
        director.MissionsManager.GetMainMission().Complete();
        Assert.Equal(experience, director.ProgressionSystem!.CalculateProgression("stages_campaign_13", 10).GetHeroXPGained());
    }
}
