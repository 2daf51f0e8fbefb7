namespace Dunetrekka.Engine;

/// <summary>How something drawn takes part in a shape mask.</summary>
public enum StencilUse : byte
{
    None,

    /// <summary>Draws, and adds its shape to the mask.</summary>
    Write,

    /// <summary>Adds its shape to the mask and stays unseen.</summary>
    Shape,

    /// <summary>Shows only inside the mask.</summary>
    Test,
}
