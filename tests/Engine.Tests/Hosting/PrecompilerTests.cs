using System.Runtime;

namespace Dunetrekka.Engine.Tests.Hosting;

public sealed class PrecompilerTests
{
    static bool hasRun;

    [Fact]
    public void A_first_call_compiles_nothing_and_nothing_has_run_before_it()
    {
        Precompiler.Compile([typeof(Sample)]);
        Assert.False(hasRun);

        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        var last = ((IComparable<int>)new Sample()).CompareTo(2);
        var compiled = JitInfo.GetCompiledMethodCount(currentThread: true) - before;
        Assert.Equal((2, 0, true), (last, compiled, hasRun));
    }

    readonly struct Value(int number)
    {
        public int Number => number;
    }

    sealed class Sample : IComparable<int>
    {
        static Sample() => hasRun = true;

        public int CompareTo(int kind)
        {
            var values = new Queue<Value>(1);
            values.Enqueue(new(kind switch { 0 => 7, 1 => 5, 2 => 2, 3 => 9, _ => (int)(kind * 0.5) }));
            return values.Dequeue().Number;
        }
    }
}
