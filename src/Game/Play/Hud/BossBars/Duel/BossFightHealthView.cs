using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Hud;

public interface BossFightHealthView : IEngineObject
{
    void ConfigureHealth(HealthProvider health);
}
