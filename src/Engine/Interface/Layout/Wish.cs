namespace Dunetrekka.Engine;

/// <summary>The room that something would like to have along one axis, and its share of what is left over.</summary>
readonly record struct Wish(float Min, float Preferred, float Flexible)
{
    /// <summary>
    /// What the components of an object wish: the higher priority counts, then the larger value. An object without a
    /// wish keeps the size it has, or takes whatever it gets when it is flexible or stretched anyway.
    /// </summary>
    public static Wish Of(Rect rect, int axis, bool isStretched = false)
    {
        Part min = new(), preferred = new(), flexible = new();
        var components = rect.Object.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled) continue;
            switch (components[i])
            {
                case LayoutElement element:
                    min.Take(axis == 0 ? element.MinWidth : element.MinHeight, element.Priority);
                    preferred.Take(axis == 0 ? element.PreferredWidth : element.PreferredHeight, element.Priority);
                    flexible.Take(axis == 0 ? element.FlexibleWidth : element.FlexibleHeight, element.Priority);
                    break;
                case Graphic graphic:
                    preferred.Take(axis == 0 ? graphic.PreferredWidth : graphic.PreferredHeight, 0);
                    break;
                case Arranger arranger:
                    var content = arranger.ContentWish(axis);
                    min.Take(content.Min, 0);
                    preferred.Take(content.Preferred, 0);
                    flexible.Take(content.Flexible, 0);
                    break;
            }
        }

        var share = Math.Max(flexible.Value, 0);
        if (min.Value < 0 && preferred.Value < 0 && share == 0 && !isStretched) return new(rect.Size[axis], rect.Size[axis], 0);
        var least = Math.Max(min.Value, 0);
        return new(least, Math.Max(least, preferred.Value), share);
    }

    struct Part()
    {
        int priority = int.MinValue;

        public float Value { get; private set; } = -1;

        public void Take(float value, int at)
        {
            if (value < 0 || at < priority) return;
            Value = at > priority ? value : Math.Max(value, Value);
            priority = at;
        }
    }
}
