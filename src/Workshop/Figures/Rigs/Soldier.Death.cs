using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A soldier who is shot drops his weapon, his knees give way, and he ends up flat on his back.</summary>
internal sealed partial class Soldier
{
    private const float BackHeight = 13; // the height of the hip when he lies on the ground

    /// <summary>Each goes from 0 to 1, one after the other.</summary>
    private float Buckled => Joints.Ease(pose.Fall * 2.2f);

    private float Laid => Joints.Ease((pose.Fall - .22f) / .74f);

    /// <summary>A figure that fights with its hands or a blade keeps it while falling, and so does a man of stone.</summary>
    private bool IsShot => pose is { Fall: > 0, Limp: true } && figure.Weapon?.Use == WeaponUse.Aim && !Has(Gear.Stone | Gear.Coat);

    private (SKPoint Hip, float Lean) Collapse()
    {
        var kneels = Joints.Between(new SKPoint(0, -HipHeight), new SKPoint(-5, -20), Buckled);
        return (Joints.Between(kneels, new SKPoint(2, -BackHeight), Laid), 12 * Buckled * (1 - Laid) - 89 * Laid + 60 * Max(0, pose.Fall - 1));
    }

    /// <summary>One leg is stretched out; the other knee stays up.</summary>
    private SKPoint FallenFoot(int side, SKPoint stands) => Joints.Between(stands, new SKPoint(side == 0 ? 21 : 29, -5), Laid);

    /// <summary>It slips out of his hands, turns in the air and ends up in front of him.</summary>
    private void Drop(Weapon weapon)
    {
        var carried = figure.InRig(figure.Muzzle);
        var held = new SKPoint(Max(8, carried.X - weapon.Muzzle.X), Min(carried.Y, -41) - weapon.Muzzle.Y);
        float time = Math.Clamp((pose.Fall - .05f) / .6f, 0, 1), down = time * time;
        var grip = new SKPoint(held.X + 8 * time, held.Y + (9 - held.Y) * down);
        Arm(-1, Joints.Between(new SKPoint(held.X + weapon.Fore, held.Y), At(-1, 17, -17), Joints.Ease(pose.Fall * 2)));
        Arm(1, Joints.Between(held, At(1, -12, -10), Joints.Ease(pose.Fall * 2)));
        pencil.At(grip.X, grip.Y, 24 * Sin(time * PI) + 7 * time, () => weapon.Draw(pencil, figure.Glow));
    }

    /// <summary>Things that hang from his shoulders while he stands are below him when he lies on the ground.</summary>
    private void Hung(Action draw)
    {
        if (!IsShot)
        {
            draw();
            return;
        }
        pencil.At(hip.X, hip.Y, lean, () => pencil.At(0, HipHeight, 0, () =>
        {
            pencil.Canvas.Scale(1 - .5f * Laid, 1);
            draw();
        }));
    }
}
