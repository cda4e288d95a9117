using Quellmarch.Workshop.Figures.Rigs;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Heroes are a head taller than their soldiers. Each has the face of his portrait, and his own color and outline.</summary>
internal static class HeroUnits
{
    private static readonly Figure marine = new("heroMarine", Soldier.Draw, Gold, Crimson, Cyan)
    {
        Face = HeroHead.Of("hero_marine"), Weapon = Weapons.Rifle, Gear = Gear.Cape | Gear.Banner | Gear.Star,
        Size = 1.2f, Bulk = 1.08f, Head = 1.1f, Muzzle = At(23, 19),
        Stand = new(At(-8, -7), At(0, 0)) { Weapon = -30, BothHands = true, Lean = -3 },
        Motions =
        [
            Idle(), Walk(2.8f, 6.5f), Death(),
            .. ShootAround("shoot", 3, At(4, 7), At(15, 13), At(23, 19), At(23, 32), At(12, 39)),
            .. ReloadAround(At(4, 7), At(15, 13), At(23, 19), At(23, 32), At(12, 39)),
            Raise("call_of_valor"), Raise("orbital_strike")
        ]
    };

    private static readonly Figure officer = marine with { Name = "heroOfficer", Face = HeroHead.Of("hero_officer") };

    private static readonly Figure mechaHero = new("hero_mecha", Mecha.Draw, Crimson, Gold, Amber)
    {
        Face = HeroHead.Of("hero_mecha"), Gear = Gear.Blades, Size = 1.06f, Head = 1.3f, Reach = 260,
        Motions = [Idle(), Walk(2.5f, 9), Death(), Strike(drawings: 9), Stamp("stomp"), WindUp("blender_start"), Whirl("blender")]
    };

    private static readonly Figure gunslinger = new("hero_gunslinger", Soldier.Draw, Leather, Crimson, Amber)
    {
        Face = HeroHead.Of("hero_gunslinger"), Weapon = Weapons.Pistols,
        Gear = Gear.Duster | Gear.Scarf | Gear.Sash, Size = 1.2f, Head = 1.15f, Muzzle = At(26, 19),
        Stand = new(At(-30, -33), At(17, -1))
        {
            Holds = Weapons.Revolver, Weapon = -98, LeftElbow = -1, RightFoot = At(-17, 0), LeftFoot = At(17, -4), Nod = 5
        },
        Motions = [Still("idle"), .. GunslingerParts.WholeMotions], Parts = GunslingerParts.All
    };

    private static readonly Figure mercenary = new("hero_mercenary", Soldier.Draw, Olive, Leather, Lens)
    {
        Face = HeroHead.Of("hero_mercenary"), Weapon = Weapons.Carbine, Gear = Gear.Cape | Gear.Slung, Size = 1.2f, Bulk = .92f, Muzzle = At(27, 12),
        Stand = new(At(0, -18), At(17, -2)) { Holds = Weapons.Long, Without = Gear.Slung, Weapon = -122, LeftElbow = -1, Lean = -2 },
        Motions =
        [
            Idle(), Walk(3.1f, 6.5f), Death(), MercenaryMotions.Plant("plant"),
            .. MercenaryMotions.Bursts("shoot", At(8, -7), At(27, 12), At(17.5f, 34)), .. ReloadAround(At(8, -7), At(27, 12), At(17.5f, 34))
        ]
    };

    /// <summary>The mercenary with the long rifle in his hands. The game determines where its muzzle is.</summary>
    private static readonly Figure mercenaryAiming = mercenary with
    {
        Weapon = Weapons.Long, Gear = Gear.Cape, Muzzle = At(27, 12), Motions = [AimFrames("gun", new SkiaSharp.SKPoint[15])]
    };

    private static readonly Figure drDirad = new("hero_drdirad", DrDiradLooks.Draw, Enamel, Mint, Green)
    {
        Face = HeroHead.Of("hero_dr_dirad"), Weapon = Weapons.Flask, Gear = Gear.Coat | Gear.Pack | Gear.Feeler,
        Size = 1.16f, Bulk = .95f, Head = 1.12f, Muzzle = At(34, 35), Layers = DrDiradLooks.Layers, Motions = DrDiradLooks.All,
        Stand = new(At(29, -11), At(-6, -8)) { Hip = 44, LeftBehind = true, LeftElbow = -1, Lean = 4, Nod = -6 }
    };

    private static readonly Figure duzevu = new("hero_duzevu", Rocketeer.Draw, Orange, Steel, Amber)
    {
        Face = HeroHead.Of("hero_duzevu"), Weapon = Weapons.Gauntlet, Gear = Gear.Jets,
        Size = 1.2f, Bulk = 1.12f, Head = 1.28f, Reach = 290, CastsShadow = false, Motions = DuzevuMotions.All,
        Stand = new(At(19, -16), At(-4, -6))
        {
            Weapon = -104, LeftBehind = true, RightHand = HandSign.Hidden, LeftElbow = -1, RightFoot = At(-17, 0), LeftFoot = At(17, -4)
        }
    };

    private static readonly Figure zudArud = new("hero_zudarud", Soldier.Draw, Aqua, Gold, Cyan)
    {
        Face = HeroHead.Of("hero_zudarud"), Weapon = Weapons.Pole, Gear = Gear.Bare, Size = 1.2f, Head = 1.15f, Reach = 240,
        Stand = new(At(-34, -22), At(17, -3)) { Weapon = -125, WeaponSize = .84f, LeftElbow = -1, Hip = 52, Nod = -4 },
        Motions = [Idle(), Walk(4.3f, 8), Death(), .. ZudArudMotions.All], Parts = ZudArudMotions.Illusions
    };

    internal static readonly Figure Paragon = new("hero_paragon", Soldier.Draw, Enamel, Blue, Amber)
    {
        Face = HeroHead.Of("hero_paragon"), Weapon = Weapons.Broadsword, Gear = Gear.Cape | Gear.Plates, Size = 1.45f, Bulk = 1.25f, Head = 1.15f, Reach = 250,
        Motions = [Idle(), Walk(3.3f, 8), Death(), Strike(drawings: 10), ParagonMotions.Release("ghosts"), ParagonMotions.Vow("shields")],
        Stand = new(At(3, -18), At(0, 0)) { Weapon = 70, WeaponSize = .86f, BothHands = true, RightFoot = At(-17, 0), LeftFoot = At(17, -3) }
    };

    private static readonly Figure powerGirl = new("hero_power_girl", Soldier.Draw, Pink, Aqua, Cyan)
    {
        Face = HeroHead.Of("hero_power_girl"), Gear = Gear.Pods, Size = 1.18f, Bulk = .9f, Head = 1.2f,
        Stand = new(At(-15, -2), At(36, -57))
        {
            IsLithe = true, Hip = 53, Lean = -3, Nod = 4, LeftHand = HandSign.Victory, LeftElbow = -1, RightFoot = At(-10, 0), LeftFoot = At(15, -3)
        },
        Motions = [Idle(), Walk(2.8f, 6.5f), .. PowerGirlMotions.Volleys("shoot"), .. PowerGirlMotions.AroundWhirlwind("whirlwind")]
    };

    private static readonly Figure powerGirlSpinning = powerGirl with { Rig = Soldier.DrawSpinning, Motions = [PowerGirlMotions.Whirlwind("whirlwind")] };

    /// <summary>When she falls, her suit stays behind, and she gets up without it.</summary>
    private static readonly Figure powerGirlWreck = powerGirl with { Rig = PowerGirlMotions.DrawWreck, Motions = [Death()] };

    private static readonly Figure powerGirlSurvivor = powerGirl with { Gear = Gear.None, Motions = [GetUp("survivor")] };

    private static readonly Figure shatra = new("hero_shatra", Soldier.Draw, Plum, Gold, Pale)
    {
        Face = HeroHead.Of("hero_shatra"), Weapon = Weapons.Glaive, Gear = Gear.Coat | Gear.Locks, Size = 1.2f, Bulk = .9f, Head = 1.2f, Reach = 240,
        Layers = ShatraParts.Layers, Motions = [Idle(), Walk(2.8f, 6.5f), .. ShatraParts.Motions],
        Stand = new(At(-30, -22), At(33, -28)) { IsLithe = true, Weapon = -84, WeaponSize = .85f, LeftHand = HandSign.Open, Hip = 53, Nod = 3 }
    };

    private static readonly Figure sparas = new("hero_sparas", Soldier.Draw, Leather, Olive, 0xd8f070)
    {
        Face = HeroHead.Of("hero_sparas"), Weapon = Weapons.NetGun, Gear = Gear.Tail, Size = 1.12f, Bulk = 1.12f, Head = 1.2f, Muzzle = At(36, 17),
        Stand = new(At(-10, -10), At(0, 0)) { Weapon = -24, WeaponSize = .9f, BothHands = true, Hip = 46, Nod = -3 },
        Motions =
        [
            Idle(), Walk(2.8f, 6.5f), Death(), .. ShootAround("fire", 1, At(11, -16), At(30, 3), At(36, 17), At(18, 36), At(4, 40)),
            .. ReloadAround(At(11, -16), At(30, 3), At(36, 17), At(18, 36), At(4, 40)), .. SparasPets.MastersMotions
        ],
        Parts = SparasPets.All
    };

    private static readonly Figure tank = new("hero_tank", Rigs.Tank.Draw, Olive, Gold, Amber)
    {
        Size = 1.05f, Motions = [Still("idle"), Death()], Parts = TankParts.All, Stand = new(At(-56, -104), At(50, -108))
    };

    private static readonly Figure spaceship = new("hero_spaceship", Starship.Draw, Enamel, Blue, Amber)
    {
        Reach = 260, Motions = [Still("idle"), Death()], Parts = SpaceshipParts.All, Stand = new(At(47, -15), At(-14, -33)) { Lean = -9 }
    };

    private static readonly Figure rizerar = new("hero_rizerar", Dragon.Of(), Mint, Orange, Amber)
    {
        Face = HeroHead.Of("hero_rizerar"), Size = 1.15f, Head = 1.3f, Reach = 290, Layers = RizerarForms.Layers, Motions = RizerarForms.All,
        Stand = new(At(32, -8), At(44, -20)) { Nod = -8 }
    };

    public static IReadOnlyList<Figure> All { get; } =
    [
        marine, officer, mechaHero, gunslinger, mercenary, drDirad, duzevu, zudArud, Paragon, powerGirl, shatra, sparas, tank, spaceship, rizerar,

        // Some look different in a few of their clips.
        mercenaryAiming, powerGirlSpinning, powerGirlWreck, powerGirlSurvivor
    ];
}
