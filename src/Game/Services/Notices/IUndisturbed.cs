using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>
/// Offered by something in a scene where a window would cost the player a fight: there he reads notices in a line at the edge.
/// </summary>
public interface IUndisturbed : IEngineObject;
