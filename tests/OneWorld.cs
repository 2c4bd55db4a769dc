using Xunit.Sdk;
using Xunit.v3;

// The engine's world and the game's managers exist once a process, so tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
