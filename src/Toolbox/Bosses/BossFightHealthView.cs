using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

public interface BossFightHealthView : IEngineObject
{
    void ConfigureHealth(HealthProvider health);
}
