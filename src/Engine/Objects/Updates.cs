namespace Dunetrekka.Engine;

/// <summary>Runs once a frame.</summary>
public interface IUpdate
{
    void Update();
}

/// <summary>Runs once a frame, after every update, routine and tween.</summary>
public interface ILateUpdate
{
    void LateUpdate();
}

/// <summary>Runs before every physics step.</summary>
public interface IFixedUpdate
{
    void FixedUpdate();
}

/// <summary>Runs last before the picture is drawn, when bodies stand where they will be shown: for cameras and what moves with them.</summary>
public interface IBeforeDraw
{
    void BeforeDraw();
}
