namespace Dunetrekka.Engine;

/// <summary>Runs last before the picture is drawn, when bodies stand where they will be shown: for cameras and what moves with them.</summary>
public interface IBeforeDraw
{
    void BeforeDraw();
}
