// The engine's WrapMode under a different name. Its namespace isn't imported, because other names in it clash with the
// workshop's own clips and pictures.
global using ClipWrap = Quellmarch.Engine.Sprites.WrapMode;

// The game's foundation isn't imported as a whole either: its Range and ValueType clash with those of .NET.
global using AssetBundlesNames = Quellmarch.Foundation.AssetBundlesNames;
