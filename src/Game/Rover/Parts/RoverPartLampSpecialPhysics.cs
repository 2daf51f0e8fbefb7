namespace Dunetrekka.Game;

/// <summary>Lights up the track ahead, and flickers when it is hit.</summary>
public sealed class RoverPartLampSpecialPhysics : RoverPartBaseSpecialPhysics, IUpdate
{
    const float MinIntensity = 0.25f, MaxIntensity = 0.75f;

    /// <summary>How many random brightnesses make one; few of them flicker hard.</summary>
    const int HitSmoothing = 5;

    /// <summary>Seconds.</summary>
    const double HitDelay = 1;

    readonly Queue<float> smoothQueue = [];
    Light roverLight = null!, bgLight = null!;
    bool enableBlinking;

    public void Update()
    {
        if (!enableBlinking) return;
        while (smoothQueue.Count >= HitSmoothing) smoothQueue.Dequeue();
        smoothQueue.Enqueue(float.Lerp(MinIntensity, MaxIntensity, App.Random.NextSingle()));
        roverLight.Intensity = bgLight.Intensity = smoothQueue.Average();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // At full strength it would bleach a bright day.
        var color = Color.Hex(LightController.IsDay ? "#4D4632" : "#FFE9A8");
        roverLight = AddEffect("light", new Light { Color = color, Radius = 2.5f, Intensity = MaxIntensity });
        if (Object.LocalScale.X < 0) roverLight.Object.LocalRotation = 180;
        bgLight = AddEffect("light", new Light { Color = color, Radius = 30, Spread = 70, Intensity = MaxIntensity });
        bgLight.Object.Add(new TransformSmoothRotation(roverLight.Object));
        Part.Damaged += (_, _) => Flicker();
    }

    protected override void OnPartLost()
    {
        enableBlinking = roverLight.Enabled = bgLight.Enabled = Part.Figure.Pictures["glass"].Enabled = false;
    }

    void Flicker()
    {
        if (Part.ElementState != ElementStates.Enabled || Part.Health.CurrentValue == 0) return;
        enableBlinking = true;
        this.After(HitDelay, () => enableBlinking = false);
    }
}
