namespace Quellmarch.Heroes;

/// <summary>The attack of a pet, which may learn to hurt those who are stunned more.</summary>
public interface ISparasMionionAttack
{
    bool SpecialExtraDmgEnabled { get; set; }
    float ExtraDmgMultiplier { get; set; }
}
