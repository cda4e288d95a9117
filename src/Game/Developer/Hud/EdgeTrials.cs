using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Lets something happen out of sight. F2 hides the panel.</summary>
internal sealed class EdgeTrials : Component
{
    private const float BlowSeconds = 0.5f;
    private const int Blows = 12;

    private static readonly Vector2 buttonSize = new(112, 34);

    /// <summary>Stands where the camera doesn't show it at first.</summary>
    public HealthBehaviour farStructure = null!;

    /// <summary>Of the marker for a goal, which stands where this does.</summary>
    public Template goalTemplate = null!;

    private readonly Accumulator nextBlow = new() { total = BlowSeconds };
    private int blowsLeft;
    private ObjectiveIndicatorScript? goal;
    private Canvas canvas = null!; // from the start on

    public void HitFarStructure() => blowsLeft = Blows;

    public void SwitchFarGoal()
    {
        if (goal != null) goal.Hide();
        goal = goal != null ? null : PoolManager.Spawn(goalTemplate)!.Get<ObjectiveIndicatorScript>()!;
        if (goal != null) goal.Show(Transform.Position.ToVector2(), null);
    }

    protected override void OnStart()
    {
        (string, Action)[] trials = [("Far attack", HitFarStructure), ("Far goal", SwitchFarGoal)];
        canvas = Widgets.Canvas("Edge trials", order: 1);
        for (var i = 0; i < trials.Length; i++)
        {
            var button = Widgets.Button(canvas, trials[i].Item1, Tone.Grey, 0, 0, buttonSize.X, buttonSize.Y);
            button.Get<RectTransform>()!.Pin(new Vector2(0, 0.5f), new Vector2(130, (trials.Length / 2f - i) * (buttonSize.Y + 2)), buttonSize);
            button.Clicked.Add(trials[i].Item2);
        }
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.F2)) canvas.Object.SetActive(!canvas.Object.ActiveSelf);
    }

    protected override void OnPhysicsStep()
    {
        if (blowsLeft == 0 || farStructure == null) return;
        nextBlow.Increase(Time.Delta);
        if (!nextBlow.IsFull()) return;
        nextBlow.Deplete();
        blowsLeft--;
        farStructure.doDamage(new DamageData { damage = farStructure.initHealth / (2 * Blows) });
    }
}
