using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Presentation.Audio;

namespace Quellmarch.Game.Tests.Squads;

public sealed class VoiceTests : AudioTest
{
    private readonly TauntsDelegateImpl voice = new(new SceneObject("speaker").Transform);

    public VoiceTests()
    {
        foreach (var name in new[] { "Ranger_Move", "DuzevuMoveTaunt", "DuzevuSelectTaunt", "DuzevuAnnoyingTaunt" })
            SoundMixer.Add(new SoundGroup { Name = name, Takes = [new SoundClip(name, "", 0.5)] });
    }

    [Fact]
    public void An_annoyed_answer_cuts_the_last_one_off_and_is_heard_to_its_end()
    {
        voice.ConfigureHeroSquad("Duzevu");
        voice.PlayMoveTaunt();
        voice.PlaySelectTauntSound();
        Assert.Equal("DuzevuMoveTaunt DuzevuSelectTaunt", Heard);
        voice.PlayAnnoyingSound();
        voice.PlaySelectTauntSound();
        Assert.Equal("DuzevuMoveTaunt DuzevuAnnoyingTaunt", Heard);
        GameLoop.RunSeconds(0.6);
        voice.PlaySelectTauntSound();
        Assert.Equal("DuzevuSelectTaunt", Heard);
    }

    /// <summary>He has complained a moment ago, and nobody repeats himself so soon.</summary>
    [Fact]
    public void An_annoyed_answer_that_isnt_played_cuts_nothing_off()
    {
        SoundMixer.Bus("").Rests = 4;
        voice.ConfigureHeroSquad("Duzevu");
        voice.PlayAnnoyingSound();
        GameLoop.RunSeconds(1);
        voice.PlaySelectTauntSound();
        GameLoop.RunSeconds(0.2);
        voice.PlayAnnoyingSound();
        Assert.Equal("DuzevuSelectTaunt", Heard);
    }

    [Fact]
    public void A_squad_without_an_answer_stays_silent()
    {
        voice.ConfigureNormalSquad("", "Ranger");
        voice.PlaySwap();
        voice.PlaySelectTauntSound();
        voice.PlayAnnoyingSound();
        voice.PlayMoveTaunt();
        Assert.Equal(("Ranger_Move", 0), (Heard, Complaints.Count));
    }
}
