namespace Dunetrekka.Game;

/// <summary>What a part becomes on a track.</summary>
public static class PartForms
{
    extension(RoverPartDataItem part)
    {
        /// <summary>The part in a race.</summary>
        public Template RoverPartPhysicsEl => RaceForm.Of(part);

        /// <summary>The part of a ghost.</summary>
        public Template RoverPartShadowEl => ShadowForm.Of(part);
    }
}
