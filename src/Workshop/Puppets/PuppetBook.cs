namespace Quellmarch.Workshop.Puppets;

/// <summary>Every puppet of the game.</summary>
public static class PuppetBook
{
    public static IReadOnlyList<Puppet> All { get; } =
    [
        BroodWorm.Puppet, BreathingNest.Puppet, OldGrumble.Puppet, OldGrumble.Duellist, ClerkZero.Body, ClerkZero.EyeFigure, ClerkZero.Hatch,
        Karst.BodyFigure, Karst.HeadFigure, Karst.LeftHand, Karst.RightHand, KarstPortal.Ring, KarstPortal.Remains,
        KarstEffects.Rage, KarstEffects.Death, KarstEffects.Wrap, Rarozira.Puppet,
        TesseraLife.Ring, TesseraLife.Lid, TesseraLife.Ship, BorealisLife.Supper, BorealisLife.Wolf, BorealisLife.Light,
        Extractor.Machine, Extractor.Blasts, Extractor.Wreck, ArmySpaceship.Puppet,
        GreatBones.Leg, GreatBones.LegBack, GreatBones.Skull, GreatBones.Cave, LakeWhale.Puppet
    ];
}
