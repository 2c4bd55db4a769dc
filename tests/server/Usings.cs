global using Engine;
global using Mewkin2;
global using Mewkin2.Net;
global using Vorneth;
global using Xunit;
