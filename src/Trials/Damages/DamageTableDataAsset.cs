using Quellmarch.Engine.Content;

namespace Quellmarch.Developer;

/// <summary>What the damage table measures, and the reasons for its zeros and for unusual rates.</summary>
public sealed class DamageTableDataAsset : DataAsset
{
    public List<Template> enemies = [];
    public List<Template> towers = [];

    /// <summary>The enemy at whom attackers shoot while their shots are counted.</summary>
    public Template target = null!;

    public List<DamageReason> harmless = [];
    public List<DamageReason> rates = [];
}
