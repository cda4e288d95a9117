// What a clip does at its end is the engine's; its other names would clash with the workshop's own clips and pictures.
global using ClipWrap = Quellmarch.Engine.Sprites.WrapMode;
