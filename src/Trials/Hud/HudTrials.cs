using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Shows things that a stage would show at a certain time: the timer, banners and the alarm. F2 hides the panel.</summary>
internal sealed class HudTrials : Component
{
    private static readonly Vector2 buttonSize = new(112, 34);

    /// <summary>In seconds.</summary>
    public float time = 102;

    /// <summary>Seconds until the assault. Its mark is at this object's position.</summary>
    public float assaultTime = 15;
    public Template assaultWarning = null!;

    private readonly Accumulator countdown = new();
    private SceneObject? assault;
    private Canvas canvas = null!;
    private GameHudScript hud = null!;

    public void StartTimer()
    {
        (countdown.total, countdown.current) = (time, 0);
        UniqueGameObjects.GetTimerView()!.StartTimer(countdown);
    }

    public void ShowBanner() => UniqueGameObjects.GetNotificationsView()!.AddNotification(
        new Notification("Hold the relay", "Keep it until the dropships have landed") { duration = 6 });

    /// <summary>Creates a stage timer like in a story, and the mark where its enemies will come from.</summary>
    public void WarnOfAssault()
    {
        if (assault != null) assault.Destroy();
        assault = new SceneObject("Assault");
        var (stageEvent, clock) = (assault.Add<TriggerEvent>(), assault.Add<TimeTrigger>());
        clock.Configure(assaultTime);
        stageEvent.AddTrigger(clock);
        var warning = assaultWarning.Instantiate(assault);
        warning.Transform.Place(Transform.Position);
        warning.Get<TimeTriggerAssaultWarningScript>()!.SetTrigger(clock);
    }

    protected override void OnStart()
    {
        hud = UniqueGameObjects.GetGameHud()!;
        (string, Action)[] trials =
        [
            ("Timer", StartTimer), ("+ 10 s", () => UniqueGameObjects.GetTimerView()!.AddSeconds(10)),
            ("No timer", () => UniqueGameObjects.GetTimerView()!.StopTimer()),
            ("Banner", ShowBanner), ("Energy + 50", () => UniqueGameObjects.GetMainPlayer()!.GiveEnergyReward(50)),
            ("Assault", WarnOfAssault),
            ("Hero falls", static () => ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!.GetHeroUnit()!.GetHealthComponent()!.Kill()),
            ("Alert", () => UniqueGameObjects.GetHudAlertView()!.PlayAlertAnimation()), ("Hide HUD", SwitchHud),
        ];
        canvas = Widgets.Canvas("Trials", order: 1);
        for (var i = 0; i < trials.Length; i++)
        {
            var button = Widgets.Button(canvas, trials[i].Item1, Tone.Grey, 0, 0, buttonSize.X, buttonSize.Y);
            button.Get<RectTransform>()!.Pin(new Vector2(0, 0.5f), new Vector2(14, (trials.Length / 2f - i) * (buttonSize.Y + 2)), buttonSize);
            button.Clicked.Add(trials[i].Item2);
        }
        StartTimer();
        ShowBanner();
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2)) canvas.Object.SetActive(!canvas.Object.ActiveSelf);
    }

    protected override void OnPhysicsStep() => countdown.Increase(Time.Delta);

    private void SwitchHud()
    {
        if (hud.IsHidden) hud.Show();
        else hud.Hide(animate: true);
    }
}
