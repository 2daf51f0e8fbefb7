namespace Dunetrekka.Game;

partial class AgendasManager
{
    /// <summary>A gift on the road of medals.</summary>
    public sealed record Gift
    {
        /// <summary>How many medals it takes.</summary>
        public required int Medals { get; init; }

        public required CompositeResource Reward { get; init; }

        public required bool Claimed { get; init; }

        /// <summary>Whether enough medals are all that it takes: the last gift waits for the others.</summary>
        public required bool CanClaimByDesign { get; init; }

        public required bool IsLast { get; init; }
    }
}
