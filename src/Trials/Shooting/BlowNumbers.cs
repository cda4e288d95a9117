using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>Shows the damage of each hit, and heals it immediately.</summary>
internal sealed class BlowNumbers : Component
{
    private const float Seconds = 0.6f;
    private const float Rise = 26;

    private readonly TextMesh[] numbers = new TextMesh[6];
    private readonly float[] ages = new float[6];
    private int next;

    protected override void OnCreate()
    {
        for (var i = 0; i < numbers.Length; i++)
        {
            numbers[i] = new SceneObject("number", Object).Add<TextMesh>();
            numbers[i].Style = new TextStyle { Size = 15, Outline = 2, Wraps = false };
            ages[i] = Seconds;
        }
        Get<HealthBehaviour>()!.EventDamageReceived.Add(Show);
    }

    protected override void OnLateFrame()
    {
        for (var i = 0; i < numbers.Length; i++)
        {
            ages[i] = Math.Min(ages[i] + Time.Delta, Seconds);
            var age = ages[i] / Seconds;
            numbers[i].Color = Color.FromHex(0xFFE27A, 1 - age * age);
            numbers[i].Transform.LocalPosition = new Vector3(0, 44 + Rise * age, -200);
        }
    }

    private void Show(HealthBehaviour health, DamageData damage)
    {
        health.SetToMax();
        numbers[next].Text = $"{damage.damage:0}";
        ages[next] = 0;
        next = (next + 1) % numbers.Length;
    }
}
