using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>The same body seen up close: plates over an undersuit, boots with soles, gloves with fingers.</summary>
internal sealed partial class Soldier
{
    private const float CloseBone = 18; // upper arm and forearm of a soldier at ease

    private readonly Stand? stand;

    /// <summary>Fur and stone need no tailor, and nobody looks closely at a back.</summary>
    private bool IsClose => pencil.IsFine && !Has(Gear.Stone | Gear.Fur) && Abs(turn.Sin) < .35f;

    private Tone Gloves => Has(Gear.Bare) ? figure.Main : figure.Trim;

    private void CloseLeg(SKPoint hip, SKPoint foot, float bone, bool far)
    {
        Tone main = Side(figure.Main, far), trim = Side(figure.Trim, far), under = Side(Undersuit, far);
        var knee = Joints.Bend(hip, foot, Max(bone, SKPoint.Distance(hip, foot) * .505f), -1);
        var ankle = new SKPoint(foot.X, foot.Y - 4);
        pencil.Part(Shapes.Taper(hip, knee, 15.5f * thick, 11 * thick), under);
        pencil.Part(Shapes.Taper(Joints.Between(hip, knee, .08f), Joints.Between(hip, knee, .74f), 16.5f * thick, 13 * thick, 1.06f), main, () =>
        {
            pencil.Fold(hip.X - 7, hip.Y + 6, hip.X, hip.Y + 10, hip.X + 7, hip.Y + 5);
            pencil.Scratches(knee.X - 2, knee.Y - 9, knee.X + 1, knee.Y - 11, knee.X - 1, knee.Y - 7, knee.X + 1, knee.Y - 8);
        });
        pencil.Part(Shapes.Taper(knee, ankle, 11 * thick, 9 * thick), under);
        pencil.Part(Shapes.Taper(Joints.Between(knee, ankle, .3f), ankle, 12.5f * thick, 10.5f * thick, 1.12f), main);
        Boot(foot, trim);
        if (!IsArmoured) return;
        pencil.At(knee.X + 1.5f, knee.Y, Atan2(ankle.X - hip.X, ankle.Y - hip.Y) * -180 / PI, () =>
        {
            pencil.Part(Shapes.Free("M-5.5,-5 C-4,-7 4,-7 6,-5 C7,0 6,4 2,7 C-1,7 -5,4 -5.5,1Z", thick), trim, () => pencil.Seam(-6, 0, 1, 2.5f, 7, 0));
        });
    }

    private void Boot(SKPoint foot, Tone tone) => pencil.At(foot.X, foot.Y, 0, () =>
    {
        pencil.Box(3.5f, 5, 23, 4, 1.6f, Iron);
        pencil.Part(Shapes.Free("M-6.5,-8 C-3,-10 4,-10 6.5,-8 C6,-3 9,-3 12,-1.5 C15,0 15.5,2 15,4 H-7.5 C-8.5,-1 -7.5,-4 -6.5,-8Z"), tone, () =>
        {
            pencil.Seam(8, -3, 7, 0, 8, 4);
            pencil.Fold(-6, -3, 0, 0, 6, -4, 1.3f);
        });
        pencil.Box(0, -8.5f, 14 * thick, 4.5f, 2, tone);
    });

    /// <summary>Down to the wrist. The hand is drawn together with what it holds.</summary>
    private void CloseArm(SKPoint shoulder, SKPoint hand, float bone, float elbowSide, bool far)
    {
        Tone main = Side(figure.Main, far), trim = Side(Gloves, far), under = Side(Undersuit, far);
        var elbow = Joints.Bend(shoulder, hand, Max(bone, SKPoint.Distance(shoulder, hand) * .505f), elbowSide);
        var size = thick * (far ? .92f : 1);
        pencil.Part(Shapes.Taper(shoulder, elbow, 11.5f * size, 9 * size), under);
        pencil.Part(Shapes.Taper(shoulder, Joints.Between(shoulder, elbow, .66f), 12.5f * size, 11 * size), main, () =>
            pencil.Fold(elbow.X - 6, elbow.Y - 7, elbow.X, elbow.Y - 4, elbow.X + 6, elbow.Y - 7, 1.2f));
        pencil.Part(Shapes.Taper(elbow, hand, 9 * size, 8 * size), under);
        pencil.Part(Shapes.Taper(Joints.Between(elbow, hand, .16f), Joints.Between(elbow, hand, .72f), 10.5f * size, 11 * size, 1.08f), main);
        SKPoint start = Joints.Between(elbow, hand, .55f), end = Joints.Between(elbow, hand, .74f);
        pencil.Part(Shapes.Taper(start, end, 11.5f * size, 12.5f * size, 1), Has(Gear.Bare) ? Side(figure.Trim, far) : trim);
    }

    /// <summary>A closed hand around an upright grip, seen from the back of the hand.</summary>
    private void Fist(SKPoint at, float turned, bool far = false) => pencil.At(at.X, at.Y, turned, () =>
    {
        var tone = Side(Gloves, far);
        for (var finger = 3; finger >= 0; finger--)
            pencil.Part(Shapes.Box(4.2f - finger * .35f, -5.2f + finger * 3.5f, 8, 4.2f, 2), tone);
        pencil.Part(Shapes.Free("M-7,-4 C-6,-8 0,-8.6 3,-7.6 C4.4,-3 4.2,3 2.4,7.6 C-2,8.6 -6.5,7 -7.5,3Z"), tone, () =>
        {
            pencil.Seam(-3, -8, -1.5f, 0, -3, 8);
            if (!Has(Gear.Bare)) pencil.Rivets(1, -5, 1.2f, -1.6f, 1, 1.8f);
        });
    });

    /// <summary>A hand that points up in its own coordinates.</summary>
    private void Hand(SKPoint at, float turned, HandSign sign, bool far)
    {
        if (sign == HandSign.Hidden) return;
        if (sign == HandSign.Grip)
        {
            Fist(at, turned, far);
            return;
        }
        var tone = Side(Gloves, far);
        pencil.At(at.X, at.Y, turned, () =>
        {
            for (var finger = 0; finger < 4; finger++)
            {
                var isUp = sign == HandSign.Open || finger is 1 or 2;
                float x = -4.6f + finger * 3.1f, spread = (finger - 1.5f) * (sign == HandSign.Victory ? 4.4f : 1.3f), length = finger is 1 or 2 ? 14 : 11;
                if (isUp) pencil.Part(Shapes.Taper(new SKPoint(x, -4), new SKPoint(x + spread, -4 - length), 4.2f, 3.4f), tone);
            }
            pencil.Part(Shapes.Free("M-7,-5 C-5,-7.5 5,-7.5 7,-5 C7.5,0 6,6 3,8 H-4 C-7,5 -7.5,0 -7,-5Z"), tone);
            for (var finger = 0; finger < 4; finger++)
                if (sign == HandSign.Victory && finger is 0 or 3)
                    pencil.Part(Shapes.Taper(new SKPoint(-4.6f + finger * 3.1f, -5), new SKPoint(-3.6f + finger * 2.4f, -.5f), 4.2f, 3.8f), tone);
            pencil.Part(Shapes.Taper(new SKPoint(-6, 2), sign == HandSign.Open ? new SKPoint(-11, -4) : new SKPoint(2, 0), 4.6f, 3.8f), tone);
        });
    }

    /// <summary>The fingertips of the far hand, which are visible on our side of what it holds.</summary>
    private void Fingers(float x, float y)
    {
        for (var finger = 0; finger < 4; finger++)
            pencil.Part(Shapes.Taper(new SKPoint(x - 5 + finger * 3.6f, y + 4), new SKPoint(x - 5 + finger * 3.6f, y - 1), 4, 3.6f), Gloves);
    }

    /// <summary>At ease: the arms are where the stand says.</summary>
    private void Stands(Stand stand)
    {
        SKPoint right = FromHip(stand.Right), left = FromHip(stand.Left);
        if (stand.BothHands && figure.Weapon is { } carried) left = Joints.Turned(right, stand.Weapon, carried.Fore + 3, 6);
        if (!stand.LeftBehind) LeftArm(stand, left);
        pencil.At(hip.X, hip.Y, lean, () => ClosePad(-1));
        if (figure.Weapon is { Use: WeaponUse.Hold }) Hand(right, 0, HandSign.Open, far: false);
        if (figure.Weapon is { } weapon)
            pencil.At(right.X, right.Y, stand.Weapon, () =>
            {
                pencil.Canvas.Scale(stand.WeaponSize);
                weapon.Draw(pencil, figure.Glow);
                if (stand.BothHands && weapon.Use == WeaponUse.Aim) Fingers(weapon.Fore + 3, 4);
            });
        CloseArm(Shoulder(1), right, CloseBone, stand.RightElbow, far: false);
        if (figure.Weapon is { Use: WeaponUse.Hold }) return; // his fingers are behind it
        var grip = stand.Weapon + (figure.Weapon?.Use == WeaponUse.Swing ? 90 : 8);
        Hand(right, stand.RightHand == HandSign.Grip ? grip : 0, stand.RightHand, far: false);
    }

    private void LeftArm(Stand stand, SKPoint hand)
    {
        CloseArm(Shoulder(-1), hand, CloseBone, stand.LeftElbow, far: true);
        if (!stand.BothHands || figure.Weapon?.Use == WeaponUse.Swing) Hand(hand, stand.BothHands ? stand.Weapon + 90 : 0, stand.LeftHand, far: true);
    }

    private SKPoint Shoulder(int side) => Joints.Turned(hip, lean, (side > 0 ? -16 : 17) * bulk, -32);

    private SKPoint FromHip(SKPoint place) => new(hip.X + place.X, hip.Y + place.Y);

    private static Tone Side(Tone tone, bool far) => far ? tone.Far : tone;
}
