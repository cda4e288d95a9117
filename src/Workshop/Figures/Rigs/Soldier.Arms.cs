using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Arms and what they hold. Aimed weapons are placed by their muzzle, because the game's shots start there.</summary>
internal sealed partial class Soldier
{
    /// <summary>How far a spinning weapon has turned around the hand.</summary>
    private float Twirl => pose.Whirl ? pose.Phase * 360 : 0;

    private void Arms()
    {
        if (stand is not null)
        {
            Stands(stand);
            return;
        }
        switch (figure.Weapon?.Use)
        {
            case WeaponUse.Aim when IsShot:
                Drop(figure.Weapon);
                break;
            case WeaponUse.Aim:
                Aim(figure.Weapon);
                break;
            case WeaponUse.Hold:
                Hold(figure.Weapon);
                break;
            case WeaponUse.Swing or WeaponUse.Throw when pose.Muzzle is { } place && pose.Raise > 0:
                Lift(figure.Weapon, figure.InRig(place));
                break;
            case WeaponUse.Swing or WeaponUse.Throw:
                Swing(figure.Weapon);
                break;
            default:
                Work();
                break;
        }
    }

    /// <summary>Empty hands. When raised, they hold a tool to something in front of them.</summary>
    private void Work()
    {
        var reach = pose.Raise * 14 + pose.Sway * 3;
        var hand = At(1, 15 + reach, -12 - reach + 4 * pose.Wind, 0);
        Arm(-1, At(-1, 17 + reach - pose.Sway * 6, -14 - reach * .7f, 0));
        if (pose.Raise > 0)
        {
            pencil.Limb(hand, new SKPoint(hand.X + 15, hand.Y - 6), 5, Tones.Steel);
            if (pose.Flash || pose.Wind > .5f)
                pencil.Burst(hand.X + 19, hand.Y - 8, pose.Flash ? 11 : 7, figure.Glow);
        }
        Arm(1, hand);
    }

    private void Aim(Weapon weapon)
    {
        var carried = figure.InRig(figure.Muzzle);
        if (!pose.Aiming)
            carried.Y = Min(carried.Y, -41); // across the chest while nobody shoots
        var raised = pose.Raise > 0;
        var muzzle = raised || pose.Muzzle is not { } aimed ? carried : figure.InRig(aimed);
        var pivot = new SKPoint(this.turn.X(7, 15), carried.Y);
        var turn = Atan2(muzzle.Y - pivot.Y, muzzle.X - pivot.X);
        var length = Math.Clamp(SKPoint.Distance(pivot, muzzle) / weapon.Muzzle.X, .5f, 1.1f); // foreshortened
        var loose = pose.Flash ? 0 : 1f; // the shot itself is exactly where the game fires from
        var kick = loose * pose.Hit * 10 + pose.Wind * 3;
        turn += loose * (pose.Go * .1f + pose.Sway * .035f - pose.Hit * .14f * this.turn.Cos);
        turn += (pose.Gentle ? sink * .6f - tip * 1.5f : pose.Fall * .5f);
        var grip = Joints.Turned(muzzle, turn * 180 / PI, -weapon.Muzzle.X * length - kick, -weapon.Muzzle.Y);
        grip.Y += loose * pose.Breath + sink * 15;
        grip = Joints.Between(grip, At(1, 15, -22, 0), tip); // the falling hand takes the weapon with it
        var fore = Joints.Turned(grip, turn * 180 / PI, weapon.Fore * length, 2);

        if (!raised)
            Arm(-1, fore);
        pencil.At(grip.X, grip.Y, turn * 180 / PI + Twirl, () =>
        {
            pencil.Canvas.Scale(length, 1);
            weapon.Draw(pencil, figure.Glow);
            if (!raised)
                pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (pose.Flash && !raised)
                pencil.Shot(weapon.Muzzle.X + 1, weapon.Muzzle.Y, 18, figure.Glow);
        });
        Arm(1, grip);
        if (raised)
            Free();
    }

    /// <summary>The hand without the weapon: it throws, calls or casts.</summary>
    private void Free()
    {
        var high = pose.Muzzle is { } place ? figure.InRig(place) : new SKPoint(16, -104);
        var rest = At(-1, 14, -14);
        var hand = Joints.Between(rest, high, pose.Raise);
        Arm(-1, hand, near: true);
        pencil.Pin("muzzle", hand.X, hand.Y);
        if (pose.Flash)
            pencil.Burst(hand.X, hand.Y, 13, figure.Glow);
        else if (pose.Wind > .2f)
            pencil.Ball(hand.X, hand.Y - 4, 7, 7, pencil.Lit(figure.Glow));
    }

    private void Hold(Weapon weapon)
    {
        var rest = new SKPoint(26 + pose.Sway * 2, -40 + pose.Breath * 2);
        var point = pose.Muzzle is { } place ? figure.InRig(place) : new SKPoint(16, -96);
        var orb = Joints.Between(new SKPoint(rest.X, rest.Y + weapon.Muzzle.Y), point, pose.Raise);
        var hand = new SKPoint(orb.X, orb.Y - weapon.Muzzle.Y + sink * 20);
        Arm(-1, new SKPoint(hand.X + 6, hand.Y + 2));
        Arm(1, hand);
        if (pose.Fall > .3f)
            return; // the energy disappeared with its master
        pencil.At(hand.X, hand.Y, 0, () =>
        {
            weapon.Draw(pencil, figure.Glow);
            pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (pose.Flash)
                pencil.Burst(weapon.Muzzle.X, weapon.Muzzle.Y, 20, figure.Glow);
        });
    }

    /// <summary>The weapon goes up until its head is where the shot leaves.</summary>
    private void Lift(Weapon weapon, SKPoint place)
    {
        var turn = -20 - 60 * pose.Raise;
        var rest = At(1, 22, -30, 0);
        var raised = Joints.Turned(place, turn, -weapon.Muzzle.X, -weapon.Muzzle.Y);
        var hand = Joints.Between(rest, raised, pose.Raise);
        pencil.At(hand.X, hand.Y, turn, () =>
        {
            weapon.Draw(pencil, figure.Glow);
            pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (pose.Flash)
                pencil.Burst(weapon.Muzzle.X, weapon.Muzzle.Y, 22, figure.Glow);
        });
        Arm(1, hand);
    }

    private void Swing(Weapon weapon)
    {
        var thrown = weapon.Use == WeaponUse.Throw;
        if (!Has(Gear.Shield))
            Arm(-1, At(-1, 22 + pose.Sway * 3, -16));
        var shoulder = At(1, -4, -ShoulderHeight, 0);
        var arm = lean + 8 + pose.Breath * 3 + pose.Sway * 3 - 100 * Max(pose.Wind, pose.Raise) + (thrown ? -14 : 10) * pose.Hit + pose.Fall * 50;
        pencil.At(shoulder.X, shoulder.Y, arm, () =>
        {
            if (!thrown || pose.Hit < .1f)
                pencil.At(24, 0, -70 + 72 * pose.Hit + 30 * pose.Raise + pose.Fall * 60 + Twirl, () => weapon.Draw(pencil, figure.Glow));
            if (pose.Flash && thrown)
                pencil.Burst(48, 0, 15, figure.Glow);
            else if (pose.Flash)
                pencil.Slash(82, -100, 105, figure.Glow);
            pencil.Limb(new SKPoint(0, 0), new SKPoint(23, 0), 11 * thick, figure.Main);
            if (pencil.IsFine) Fist(new SKPoint(24, 0), 84);
        });
    }

    /// <summary>Side 1 is the right arm, which is nearer to us when the figure looks to the right.</summary>
    private void Arm(int side, SKPoint hand, bool near = false)
    {
        var far = side < 0 && !near && Abs(turn.Sin) < .35f;
        var shoulder = At(side, far ? 8 : -6, -ShoulderHeight);
        if (IsClose)
        {
            CloseArm(shoulder, hand, Bone, 1, far);
            Fist(hand, 10, far);
            return;
        }
        var width = side > 0 ? 11 * thick : 9.5f * thick;
        pencil.Bones(shoulder, hand, Max(Bone, SKPoint.Distance(shoulder, hand) * .52f),
            turn.Cos < .3f ? -side : 1, width, width - 1, far ? figure.Main.Far : figure.Main);
        if (pencil.IsFine && !turn.Back) Fist(hand, 10, far);
    }

    /// <summary>A place on the leaning torso: forward and up from the hip, on one side of the body.</summary>
    private SKPoint At(int side, float forward, float up, float width = 15) =>
        Joints.Turned(hip, lean, turn.X(forward, side * width * bulk), up);
}
