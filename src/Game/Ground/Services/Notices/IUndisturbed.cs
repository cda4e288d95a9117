namespace Quellmarch.Services;

/// <summary>Implemented by something in a scene in which a window could cost the player a fight. Notices then appear in a line at the edge.</summary>
public interface IUndisturbed : IEngineObject;
