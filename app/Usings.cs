global using Engine;
global using Mewkin2;
