// The engine's WrapMode under a different name. Its namespace isn't imported, because other names in it clash with the
// workshop's own clips and pictures.
global using ClipWrap = Quellmarch.Engine.Sprites.WrapMode;
