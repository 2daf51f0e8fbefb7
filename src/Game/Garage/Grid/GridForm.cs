using System.Runtime.CompilerServices;

namespace Dunetrekka.Game;

/// <summary>What a part becomes on the construction grid, or wherever else it is only shown.</summary>
public static class GridForm
{
    static readonly PerRun<ConditionalWeakTable<RoverPartDataItem, RoverModelElement>> models = new(() => []);

    extension(RoverPartDataItem part)
    {
        public Template RoverPartModelEl => new(part.ID, thing => thing.Add(new RoverModelElement(part, thing)));

        /// <summary>One that never comes to life, and stands for the part in lists and windows.</summary>
        public RoverModelElement ModelElement =>
            models.Value.GetValue(part, static part => part.RoverPartModelEl.Model.Get<RoverModelElement>()!);
    }
}
