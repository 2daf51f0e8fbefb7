namespace Dunetrekka.Game;

/// <summary>Where a recorded run went on with a new rover, in hundredths of a metre.</summary>
/// <param name="DelayRecordNum">How many records had been taken by then.</param>
public sealed record Checkpoint(int DelayRecordNum, int PosX, int PosY);
