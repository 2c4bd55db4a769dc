global using Engine;
global using Mewkin2;
global using Xunit;
