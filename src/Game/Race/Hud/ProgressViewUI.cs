namespace Dunetrekka.Game;

/// <summary>The way from start to finish with the rover on it, how far it got, and the time.</summary>
public sealed class ProgressViewUI(CustomSliderUI way, Image pin, Stack texts, Label mileage, Label time) : Component, IUpdate
{
    float finish;
    int metres, tenths;

    public void Update()
    {
        if (RoverBlackBox.Instance is not { } rover) return;
        if (finish > 0)
        {
            way.Value = Math.Clamp(rover.RealMileage.Value / finish, 0, 1);
            pin.Rect.AnchorMin = pin.Rect.AnchorMax = new(way.Value, 1);
        }
        Show((int)rover.RealMileage.Value, (int)(TimeManager.Instance.RaceTime.Value * 10));
    }

    protected override void OnEnabled()
    {
        finish = TrackController.Instance.TrackObjectsController?.Finish?.Position.X ?? 0;
        way.Object.Active = finish > 0;
        texts.Dock(Edge.Bottom, 40, new(28, 0, 28, finish > 0 ? 8 : 28));
        (metres, tenths) = (-1, -1);
    }

    void Show(int newMetres, int newTenths)
    {
        if (newMetres != metres) mileage.Text = TextPresets.GetLocalization(InGameText.MILEAGE_FORMAT, metres = newMetres);
        if (newTenths == tenths) return;
        tenths = newTenths;
        time.Text = $"{tenths / 600}:{tenths / 10 % 60:00}.{tenths % 10}";
    }
}
