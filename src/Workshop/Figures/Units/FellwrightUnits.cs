using Quellmarch.Workshop.Figures.Rigs;
using Quellmarch.Workshop.Pictures;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Figures.Motions;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>Purple and red insects with green eyes, and the rocks that have grown around them.</summary>
internal static class FellwrightUnits
{
    private static readonly Figure vilerunner = new("fellwright_vilerunner", Insect.Draw, Red, Plum, Green)
    {
        Gear = Gear.Scythes, Size = .9f, Bulk = .7f, Head = .9f,
        Motions = [Idle(), Walk(3, 5.5f), Death(), Strike(drawings: 6)] // the strike is a little shorter than its reload
    };

    private static readonly Figure fellplague = new("fellwright_fellplague", Insect.Draw, Plum, Flesh, Green)
    {
        Gear = Gear.Eggs | Gear.Crown, Size = .92f, Bulk = .9f, Head = 1.15f, Muzzle = At(23, 23),
        Motions = [Idle(), Walk(2.3f, 5), Death(), .. SpitAround("shoot", At(14, 20), At(23, 23), At(10, 35))]
    };

    private static readonly Figure spitterbug = new("fellwright_spitterbug", Insect.Draw, Purple, Plum, Green)
    {
        Gear = Gear.Sac, Size = .95f, Muzzle = At(16, 28),
        Motions = [Idle(), Walk(1.3f, 4.5f), Death(), .. SpitAround("shoot", At(15, 21), At(16, 28), At(9, 35))]
    };

    private static readonly Figure fellswarm = new("fellwright_fellswarm", Hydra.Draw, Red, Flesh, Green)
    {
        Size = .8f, Motions = [Idle(), Walk(2.6f, 5), Death(), Volley("attack", 3)]
    };

    private static readonly Figure fellwing = new("fellwright_fellwing", Winged.Draw, Purple, Red, Green)
    {
        Size = .8f, Muzzle = At(8, 65), Reach = 340,
        Motions = [Idle(), Glide(), Death(), Strike(drawings: 6, text: "fire", at: At(8, 65))]
    };

    private static readonly Figure direbomber = new("fellwright_direbomber", Insect.Draw, Plum, Purple, Green)
    {
        Gear = Gear.Bomb, Size = 1.15f, Bulk = .95f, Muzzle = At(9, 60), Reach = 230,
        Motions = [Idle(), Walk(1.3f, 5), Death(), Strike("shoot", 8, text: "fire", at: At(9, 60))]
    };

    /// <summary>Heavy with eggs, and still she flies.</summary>
    private static readonly Figure blightMother = new("fellwright_blight_mother", Winged.Draw, Purple, Red, Green)
    {
        Gear = Gear.Eggs | Gear.Crown, Size = 1.1f, Bulk = 1.3f, Muzzle = At(32, 42), Reach = 260,
        Motions = [Idle(), Glide(), Death(), Strike("shoot", 8, text: "fire")]
    };

    private static readonly Figure hammergrub = new("fellwright_hammergrub", Grub.Draw, Red, Basalt, Green)
    {
        Gear = Gear.Hammer, Size = 1.25f, Reach = 220,
        Motions = [Idle(), Walk(.8f, 4), Death(), Strike(drawings: 10, at: At(20, 3))]
    };

    private static readonly Figure mindbane = new("fellwright_mindbane", Hoverer.Draw, Flesh, Purple, Green)
    {
        Gear = Gear.Brain, Size = 1.05f,
        Motions = [Idle(), Glide(), Death(), Strike(), Strike("dash", 8, text: "dash")]
    };

    private static readonly Figure etherLeech = new("fellwright_etherleech", Grub.Draw, Plum, Purple, Green)
    {
        Gear = Gear.Floating, Reach = 220,
        Motions = [Idle(), Glide(), Death(), .. Phases("steal_energy_attack", middle: "_loop", loops: true)]
    };

    /// <summary>The ether leech shoots with its smaller cousin's clip.</summary>
    private static readonly Figure drifter = new("fellwright_drifter", Grub.Draw, Plum, Purple, Green)
    {
        Gear = Gear.Floating, Reach = 220, Motions = [Idle(), Glide(), Death(), Strike(text: "fire")]
    };

    /// <summary>Small, pale and harmless.</summary>
    private static readonly Figure floater = new("fellwright_floater", Jellyfish.Draw, Snow, Ice, Cyan)
    {
        Size = .85f, Reach = 200, Motions = [Idle(), Death()]
    };

    private static readonly Figure grimcrusher = new("fellwright_grimcrusher", Giant.Draw, Basalt, Purple, Green)
    {
        Gear = Gear.Growth, Reach = 210,
        Motions = [Still(), Idle(), Walk(1.3f, 7), Death(), Strike(drawings: 9), Rise("wakeup")]
    };

    /// <summary>The boulders that a sleeping grimcrusher is mistaken for.</summary>
    private static readonly Figure grimcrusherRocks = new("fellwright_grimcrusher_rocks", Boulders.Draw, Basalt, Purple, Green)
    {
        Motions = [Still(count: 3)]
    };

    private static readonly Figure larva = new("fellwright_larva", Grub.Draw, Red, Flesh, Green)
    {
        Gear = Gear.Crown, Size = 2.4f, Muzzle = At(38, 75),
        Motions = [Idle(), Walk(3.5f, 14), Strike(drawings: 9), Strike("shoot", 9, text: "fire", at: At(38, 75))]
    };

    /// <summary>Runs from its last writhing to the ground, which smokes on impact.</summary>
    private static readonly Motion collapse = new("death_end", 12, 3, ClipWrap.Once, static t => new Pose
    {
        Fall = .35f + .65f * t * t, Hurt = .5f * (1 - t), Raise = .8f * (1 - t) * t * 2, Breath = 1 - t
    })
    {
        Events = [new ClipEvent(9, "smoke")]
    };

    /// <summary>The larva dies in two separate clips: it writhes while it bleeds, then it collapses.</summary>
    private static readonly Figure dyingLarva = larva with
    {
        Name = "fellwright_unit_larva", Motions = [Writhe("death_middle"), collapse]
    };

    public static IReadOnlyList<Figure> All { get; } =
    [
        vilerunner, fellplague, spitterbug, fellswarm, fellwing, direbomber, blightMother, hammergrub, mindbane,
        etherLeech, drifter, floater, grimcrusher, grimcrusherRocks, larva, dyingLarva
    ];
}
