using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A smooth black stone. No one knows who put it there, but the monkeys have an opinion. Without monkeys, it only makes a sound.</summary>
public sealed class MonolythBehaviour : DelegatedTouchBehaviour
{
    private const int MostDelay = 7; // tenths of a second, exclusive

    [NameOf("sound")] public string monkeySoundsName = "", oddiseySoundName = "";

    private readonly List<MonkeyBehaviour> monkeyList = [];
    private IAudiable monkeySounds = null!, oddiseySound = null!;
    private IAchievement? achievement;
    private bool alreadyOddisey;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        foreach (var monkey in monkeyList)
            Work.Call(monkey, Rng.Range(0, MostDelay) / 10f, () => monkey.SetState(MonkeyBehaviour.MonkeyState.Crazy));
        (alreadyOddisey ? monkeySounds : oddiseySound).Play(Transform);
        alreadyOddisey = true;
    }

    protected override void OnCreate()
    {
        SceneObject.FindAll(monkeyList);
        (monkeySounds, oddiseySound) = (new AudioHandlerSoundGroup(monkeySoundsName), new AudioHandlerSoundGroup(oddiseySoundName));
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_SPACE_MONKEYS_MONOLITH);
        if (monkeyList.Count > 0) monkeyList[0].EventCrazyAnimationCompleted.Add(_ => achievement?.IncrementProgress(1));
    }
}
