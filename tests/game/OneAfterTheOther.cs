using Xunit.Sdk;
using Xunit.v3;

// One game lives at a time, and its tables and random numbers belong to the whole process.
[assembly: Parallelization(Mode = ParallelMode.None)]
