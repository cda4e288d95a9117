using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

public interface BossFightHealthView : IEngineObject
{
    void ConfigureHealth(HealthProvider health);
}
