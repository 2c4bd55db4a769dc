global using Engine;
global using Mewkin2;
global using Mewkin2.Net;
