namespace Quellmarch.Combat;

/// <summary>Burns or poisons whoever stands in it.</summary>
public class AreaEffectDamage : AreaEffectBehaviour
{
    /// <summary>Begins to work with these settings.</summary>
    public void Init(GenericAreaDamageConfiguration configuration) => throw new NotImplementedException();
}
