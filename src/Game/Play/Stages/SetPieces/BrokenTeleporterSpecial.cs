using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A teleporter that will never work again. It throws sparks when it is clicked.</summary>
public sealed class BrokenTeleporterSpecial : DelegatedTouchBehaviour
{
    /// <summary>Seconds after the last spark before it reacts to clicks again.</summary>
    public float delayAfterLastElectricity = 1;

    /// <summary>The parent object of the sparks, which fly in their order.</summary>
    public SceneObject electricitiesObject = null!;

    /// <summary>Seconds after each spark.</summary>
    public Interval delayBetween = new();

    [NameOf("sound")] public string electricitySoundName = "";

    private readonly List<NamedAnimationPlayer> electricities = [];
    private IAudiable electricitySound = null!;
    private int specialRoutine;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        base.EndTouch(touch);
        StartSpecial();
    }

    public void StartSpecial()
    {
        if (!Work.IsRunning(specialRoutine)) specialRoutine = Work.Start(this, Special());
    }

    protected override void OnStart()
    {
        electricitiesObject.GetAllInChildren(electricities);
        electricitySound = new AudioHandlerSoundGroup(electricitySoundName);
    }

    private IEnumerator<Wait> Special()
    {
        yield return Wait.Frame;
        foreach (var electricity in electricities)
        {
            electricity.PlayAnimation();
            electricitySound.Play();
            yield return Wait.Seconds(delayBetween.Random());
        }
        yield return Wait.Seconds(delayAfterLastElectricity);
    }
}
