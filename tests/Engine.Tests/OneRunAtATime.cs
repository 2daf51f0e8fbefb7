using Xunit.Sdk;
using Xunit.v3;

// The running program is one per process, so tests that start it take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
