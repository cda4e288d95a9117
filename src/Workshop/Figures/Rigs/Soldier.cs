using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Two legs, two arms, a big head. Turns all the way from facing us to showing its back.</summary>
internal sealed partial class Soldier
{
    private const float HipHeight = 31, ShoulderHeight = 31, Bone = 11;

    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly Turn _turn;
    private readonly float _bulk, _thick, _tip, _sink, _lean;
    private readonly SKPoint _hip;

    private Soldier(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _turn = new Turn(pose.Heading);
        _bulk = figure.Bulk;
        _thick = Sqrt(figure.Bulk);
        _tip = pose.Gentle ? Joints.Ease(pose.Fall * 2 - 1) : 0; // first down on the knees, then forward
        _sink = pose.Gentle ? Joints.Ease(pose.Fall * 2.2f) * (1 - _tip * .85f) : 0;
        _hip = new SKPoint(0, -HipHeight - 3 * pose.Bob + pose.Breath * 1.2f + Crouch() + _sink * 17);
        var blow = figure.Weapon?.Use is WeaponUse.Swing or WeaponUse.Throw ? 14 * pose.Hit - 12 * pose.Wind : -4 * pose.Hit;
        _lean = (pose.Go * 5 + blow + (pose.Aiming ? 7 : 0)) * _turn.Cos - 16 * pose.Hurt + _sink * 16;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Soldier(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => _figure.Has(gear);

    /// <summary>Whoever shoots from the hip goes down to his weapon, so that the arms stay bent.</summary>
    private float Crouch() => _pose.Aiming ? Math.Clamp(_figure.InRig(_figure.Muzzle).Y + 40, 3, 9) : 0;

    private void Draw()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(-4 * fall, 26 + _bulk * 8 + fall * 16, 11);
        if (_pose.Gentle)
            _pencil.At(-44 * _tip, -17 * _tip, 86 * _tip, Body);
        else
            _pencil.At(fall * 40, -fall * 18 - 9 * Sin(fall * PI), -84 * fall, Body);
        if (Has(Gear.Drone))
            Drone(new SKPoint(48 + fall * 8, -112 + _pose.Breath * 3 + fall * 96));
    }

    private void Body()
    {
        if (!_turn.Back && Has(Gear.Cape))
            Cape();
        Leg(0);
        Leg(1);
        if (Has(Gear.Coat))
            Skirt();
        if (_turn.Back)
            Arms();
        _pencil.At(_hip.X, _hip.Y, _lean, Torso);
        if (!_turn.Back)
            Arms();
        _pencil.At(_hip.X, _hip.Y, _lean, () =>
        {
            ShoulderPad(1);
            if (Has(Gear.Shield))
            {
                _pencil.Ball(20, -14, 17, 21, _figure.Trim);
                _pencil.Ball(20, -14, 6, 7, _figure.Main);
            }
        });
        if (_turn.Back && Has(Gear.Cape))
            Cape();
    }

    /// <summary>Side 0 is the left leg, far from us when it walks to the right.</summary>
    private void Leg(int side)
    {
        var far = side == 0 && Abs(_turn.Sin) < .5f;
        Tone main = far ? _figure.Main.Far : _figure.Main, trim = far ? _figure.Trim.Far : _figure.Trim;
        var step = Joints.Step(_pose.Phase + side * .5f, 14 * _pose.Go * _pose.Stride, 9 * _pose.Go);
        var stand = (side == 0 ? 9 : -8) * (1 - _pose.Go) * (_pose.Aiming ? 1.3f : 1);
        float forward = step.X + stand + _pose.Fall * (side == 0 ? 7 : -3) - _sink * 9, right = side == 0 ? -8 : 8;
        var foot = new SKPoint(_turn.X(forward, right), step.Y - 6 + _pose.Fall * 2 - _turn.Away(forward * .6f, right * .4f));
        var hip = new SKPoint(_turn.X(side == 0 ? 5 : -5, right * .8f), _hip.Y);
        var whole = Abs(_turn.Sin) > .5f; // seen from before or behind, knees point outwards
        _pencil.Bones(hip, foot, whole ? 12.8f : 13.6f, whole && foot.X < 0 ? 1 : -1, 12 * _thick, 11 * _thick, main);
        Block(foot.X + 3 * _turn.Cos, foot.Y + 1, 18 - 4 * Abs(_turn.Sin), 10, 4, trim);
        if (Has(Gear.Plates))
            _pencil.Box(foot.X + 3 * _turn.Cos, foot.Y - 11, 12, 13, 4, _figure.Trim);
    }

    private void Skirt()
    {
        float sway = _pose.Sway * 3, y = _hip.Y + 31 + _sink * -8;
        _pencil.Soft(_figure.Main, -18, -40 + y, 18, -40 + y, 20 + sway, -12, 8 + sway, -8, -16 - sway, -8, -24 - sway, -14);
    }

    private void Cape()
    {
        float y = _hip.Y + 31, sway = _pose.Sway * 3;
        if (Abs(_turn.Sin) <= .35f)
        {
            _pencil.Soft(_figure.Trim, -2, -68 + y, -22, -64 + y, -34 - _pose.Go * 8, -34, -36 - _pose.Go * 12 + sway, -8, -14 + sway, -10, 0, -30);
            return;
        }
        // Seen whole, from before or behind: it falls from the shoulders in two folds.
        float half = 12 + 11 * Abs(_turn.Sin), middle = _turn.X(-9);
        var tone = _turn.Back ? _figure.Trim : _figure.Trim.Far;
        _pencil.Part(Shapes.Hard(middle - half * .55f, -64 + y, middle + half * .55f, -64 + y, middle + half * .9f, -36, middle + half + sway, -13,
            middle + half * .4f + sway, -9, middle + sway, -14, middle - half * .4f + sway, -9, middle - half + sway, -13, middle - half * .9f, -36), tone, () =>
        {
            _pencil.Mark(tone.Dark, 3, middle - half * .3f, -50 + y, middle - half * .45f + sway, -12);
            _pencil.Mark(tone.Dark, 3, middle + half * .3f, -50 + y, middle + half * .45f + sway, -12);
        });
    }

    /// <summary>Everything above the belt, measured from the hip.</summary>
    private void Torso()
    {
        if (!_turn.Back)
            Back();
        if (Abs(_turn.Sin) > .35f)
            ShoulderPad(-1);
        Block(0, -21, 37 * _bulk, 42, 13, _figure.Main);
        if (!_turn.Back)
            Chest();
        if (Has(Gear.Fur))
            _pencil.Hard(_figure.Trim, -22, -30, -18, -42, -6, -38, 2, -44, 10, -38, 20, -40, 20, -30, 14, -24, 8, -30, 0, -24, -8, -30, -16, -22);
        if (_turn.Back)
            Back();
        _pencil.At(3 * _turn.Cos, -53 + _sink * 4, _sink * 14 - 10 * _pose.Hurt, () =>
        {
            _pencil.Canvas.Scale(_figure.Head);
            Head();
        });
    }

    private void Back()
    {
        var behind = _turn.X(-21) * _bulk;
        var tone = _turn.Back ? _figure.Trim : _figure.Trim.Far;
        if (Has(Gear.Pack))
            _pencil.Box(behind, -23, 16 + 12 * Abs(_turn.Sin), 32, 5, tone);
        if (Has(Gear.Drum))
        {
            behind = _turn.X(-25) * _bulk;
            _pencil.Ball(behind, -22, 15 + 4 * Abs(_turn.Sin), 19, Gold);
            _pencil.Ball(behind, -22, 7, 9, Steel);
        }
        if (Has(Gear.Aerial))
            _pencil.Limb(new SKPoint(_turn.X(-20, -8), -34), new SKPoint(_turn.X(-27, -8), -72), 3, Steel);
    }

    private void Chest()
    {
        var front = Max(0, -_turn.Sin);
        if (Has(Gear.Stone))
            _pencil.Vein(_figure.Glow, 4, -8, -34, 0, -24, -6, -14, 4, -6);
        else if (Has(Gear.Sash))
            _pencil.Hard(_figure.Trim, -14 * _bulk, -38, -4 * _bulk, -40, 18 * _bulk, -8, 10 * _bulk, -4);
        else if (Has(Gear.Coat | Gear.Fur))
            _pencil.Box(0, -4, 35 * _bulk, 7, 3, _figure.Trim);
        else
            _pencil.Box(_turn.X(9) * _bulk, -24, (17 + 7 * front) * _bulk, 18, 6, _figure.Trim);
    }

    /// <summary>Side 1 is the right shoulder, near us when it looks to the right.</summary>
    private void ShoulderPad(int side)
    {
        float x = _turn.X(-6, 17 * side) * _bulk, y = -32;
        if (Has(Gear.Stone))
            _pencil.Stone(x, y - 1, 24 * _bulk, 22 * _bulk, _figure.Trim);
        else if (!Has(Gear.Fur))
            _pencil.Ball(x, y, 11 * _bulk, 10 * _bulk, Has(Gear.Coat | Gear.Hat) ? _figure.Main : _figure.Trim);
        if (Has(Gear.Plates) && side > 0)
            _pencil.Soft(_figure.Trim, x - 18 * _bulk, y + 6, x - 16 * _bulk, y - 12, x, y - 18, x + 16 * _bulk, y - 8, x + 14 * _bulk, y + 2, x - 2 * _bulk, y - 2);
        if (!Has(Gear.Cross) || side < 0)
            return;
        _pencil.Ball(x, y, 11, 10, Cloth);
        _pencil.Mark(Mint.Dark, 4, x, y - 5, x, y + 5);
        _pencil.Mark(Mint.Dark, 4, x - 5, y, x + 5, y);
    }

    private void Drone(SKPoint at) => _pencil.At(at.X, at.Y, -6 + _pose.Go * 8, () =>
    {
        _pencil.Canvas.Scale(.85f);
        Machines.Rotors(_pencil, 19, -12);
        _pencil.Ball(0, 0, 17, 13, Cloth);
        _pencil.Ball(7, 1, 7, 6, _pencil.Lit(_figure.Glow));
        if (_pose.Flash)
            _pencil.Burst(28, 4, 10, _figure.Glow);
    });

    private void Block(float x, float y, float width, float height, float radius, Tone tone)
    {
        if (Has(Gear.Stone))
            _pencil.Stone(x, y, width, height, tone);
        else
            _pencil.Box(x, y, width, height, radius, tone);
    }
}
