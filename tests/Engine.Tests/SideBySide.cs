using Xunit.Sdk;
using Xunit.v3;

// Every test has its own run of the program. One that measures or changes the whole process takes its turn alone.
[assembly: Parallelization(Mode = ParallelMode.All)]
