namespace Quellmarch.Heroes;

/// <summary>The attack of a pet. With an upgrade, it deals more damage to stunned enemies.</summary>
public interface ISparasMionionAttack
{
    bool SpecialExtraDmgEnabled { get; set; }
    float ExtraDmgMultiplier { get; set; }
}
