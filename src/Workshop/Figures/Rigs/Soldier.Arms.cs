using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Arms and what they carry. Aimed weapons are placed by their muzzle, because the game's shots start there.</summary>
internal sealed partial class Soldier
{
    private void Arms()
    {
        switch (_figure.Weapon?.Use)
        {
            case WeaponUse.Aim:
                Aim(_figure.Weapon);
                break;
            case WeaponUse.Hold:
                Hold(_figure.Weapon);
                break;
            case WeaponUse.Swing or WeaponUse.Throw when _pose.Muzzle is { } place && _pose.Raise > 0:
                Lift(_figure.Weapon, _figure.InRig(place));
                break;
            case WeaponUse.Swing or WeaponUse.Throw:
                Swing(_figure.Weapon);
                break;
            default:
                Work();
                break;
        }
    }

    /// <summary>Empty hands. Raised, they hold a tool to something in front of them.</summary>
    private void Work()
    {
        var reach = _pose.Raise * 14 + _pose.Sway * 3;
        var hand = At(1, 15 + reach, -12 - reach + 4 * _pose.Wind, 0);
        Arm(-1, At(-1, 17 + reach - _pose.Sway * 6, -14 - reach * .7f, 0));
        if (_pose.Raise > 0)
        {
            _pencil.Limb(hand, new SKPoint(hand.X + 15, hand.Y - 6), 5, Tones.Steel);
            if (_pose.Flash || _pose.Wind > .5f)
                _pencil.Burst(hand.X + 19, hand.Y - 8, _pose.Flash ? 11 : 7, _figure.Glow);
        }
        Arm(1, hand);
    }

    private void Aim(Weapon weapon)
    {
        var carried = _figure.InRig(_figure.Muzzle);
        if (!_pose.Aiming)
            carried.Y = Min(carried.Y, -41); // before the chest while nobody shoots
        var raised = _pose.Raise > 0;
        var muzzle = raised || _pose.Muzzle is not { } aimed ? carried : _figure.InRig(aimed);
        var pivot = new SKPoint(_turn.X(7, 15), carried.Y);
        var turn = Atan2(muzzle.Y - pivot.Y, muzzle.X - pivot.X);
        var length = Math.Clamp(SKPoint.Distance(pivot, muzzle) / weapon.Muzzle.X, .5f, 1.1f); // foreshortened
        var loose = _pose.Flash ? 0 : 1f; // the shot itself stands exactly where the game fires from
        var kick = (_pose.Flash ? 0 : _pose.Hit * 6) + _pose.Wind * 3;
        turn += loose * (_pose.Go * .1f + _pose.Sway * .035f) + (_pose.Gentle ? _sink * .6f - _tip * 1.5f : _pose.Fall * .5f);
        var grip = Joints.Turned(muzzle, turn * 180 / PI, -weapon.Muzzle.X * length - kick, -weapon.Muzzle.Y);
        grip.Y += loose * _pose.Breath + _sink * 15;
        grip = Joints.Between(grip, At(1, 15, -22, 0), _tip); // the falling hand takes the weapon along
        var fore = Joints.Turned(grip, turn * 180 / PI, weapon.Fore * length, 2);

        if (!raised)
            Arm(-1, fore);
        _pencil.At(grip.X, grip.Y, turn * 180 / PI, () =>
        {
            _pencil.Canvas.Scale(length, 1);
            weapon.Draw(_pencil, _figure.Glow);
            if (!raised)
                _pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (_pose.Flash && !raised)
                _pencil.Burst(weapon.Muzzle.X + 12, weapon.Muzzle.Y, 14, _figure.Glow);
        });
        Arm(1, grip);
        if (raised)
            Free();
    }

    /// <summary>The hand without the weapon: throws, calls or casts.</summary>
    private void Free()
    {
        var high = _pose.Muzzle is { } place ? _figure.InRig(place) : new SKPoint(16, -104);
        var rest = At(-1, 14, -14);
        var hand = Joints.Between(rest, high, _pose.Raise);
        Arm(-1, hand, near: true);
        _pencil.Pin("muzzle", hand.X, hand.Y);
        if (_pose.Flash)
            _pencil.Burst(hand.X, hand.Y, 13, _figure.Glow);
        else if (_pose.Wind > .2f)
            _pencil.Ball(hand.X, hand.Y - 4, 7, 7, _pencil.Lit(_figure.Glow));
    }

    private void Hold(Weapon weapon)
    {
        var rest = new SKPoint(26 + _pose.Sway * 2, -40 + _pose.Breath * 2);
        var point = _pose.Muzzle is { } place ? _figure.InRig(place) : new SKPoint(16, -96);
        var orb = Joints.Between(new SKPoint(rest.X, rest.Y + weapon.Muzzle.Y), point, _pose.Raise);
        var hand = new SKPoint(orb.X, orb.Y - weapon.Muzzle.Y + _sink * 20);
        Arm(-1, new SKPoint(hand.X + 6, hand.Y + 2));
        Arm(1, hand);
        if (_pose.Fall > .3f)
            return; // the energy is gone with its master
        _pencil.At(hand.X, hand.Y, 0, () =>
        {
            weapon.Draw(_pencil, _figure.Glow);
            _pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (_pose.Flash)
                _pencil.Burst(weapon.Muzzle.X, weapon.Muzzle.Y, 20, _figure.Glow);
        });
    }

    /// <summary>The weapon goes up until its head is where the shot leaves.</summary>
    private void Lift(Weapon weapon, SKPoint place)
    {
        var turn = -20 - 60 * _pose.Raise;
        var rest = At(1, 22, -30, 0);
        var raised = Joints.Turned(place, turn, -weapon.Muzzle.X, -weapon.Muzzle.Y);
        var hand = Joints.Between(rest, raised, _pose.Raise);
        _pencil.At(hand.X, hand.Y, turn, () =>
        {
            weapon.Draw(_pencil, _figure.Glow);
            _pencil.Pin("muzzle", weapon.Muzzle.X, weapon.Muzzle.Y);
            if (_pose.Flash)
                _pencil.Burst(weapon.Muzzle.X, weapon.Muzzle.Y, 22, _figure.Glow);
        });
        Arm(1, hand);
    }

    private void Swing(Weapon weapon)
    {
        var thrown = weapon.Use == WeaponUse.Throw;
        if (!Has(Gear.Shield))
            Arm(-1, At(-1, 22 + _pose.Sway * 3, -16));
        var shoulder = At(1, -4, -ShoulderHeight, 0);
        var arm = _lean + 8 + _pose.Breath * 3 + _pose.Sway * 3 - 100 * Max(_pose.Wind, _pose.Raise) + (thrown ? -14 : 10) * _pose.Hit + _pose.Fall * 50;
        _pencil.At(shoulder.X, shoulder.Y, arm, () =>
        {
            if (!thrown || _pose.Hit < .1f)
                _pencil.At(24, 0, -70 + 72 * _pose.Hit + 30 * _pose.Raise + _pose.Fall * 60, () => weapon.Draw(_pencil, _figure.Glow));
            if (_pose.Flash && thrown)
                _pencil.Burst(48, 0, 15, _figure.Glow);
            else if (_pose.Flash)
                _pencil.Slash(82, -100, 105, _figure.Glow);
            _pencil.Limb(new SKPoint(0, 0), new SKPoint(23, 0), 11 * _thick, _figure.Main);
        });
    }

    /// <summary>Side 1 is the right arm, near us when it looks to the right.</summary>
    private void Arm(int side, SKPoint hand, bool near = false)
    {
        var far = side < 0 && !near && Abs(_turn.Sin) < .35f;
        var shoulder = At(side, far ? 8 : -6, -ShoulderHeight);
        var width = side > 0 ? 11 * _thick : 9.5f * _thick;
        _pencil.Bones(shoulder, hand, Max(Bone, SKPoint.Distance(shoulder, hand) * .52f), _turn.Cos < .3f ? -side : 1, width, width - 1, far ? _figure.Main.Far : _figure.Main);
    }

    /// <summary>A place on the leaning torso: forward and up from the hip, on one side of the body.</summary>
    private SKPoint At(int side, float forward, float up, float width = 15) =>
        Joints.Turned(_hip, _lean, _turn.X(forward, side * width * _bulk), up);
}
