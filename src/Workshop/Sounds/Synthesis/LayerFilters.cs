namespace Quellmarch.Workshop.Sounds.Synthesis;

/// <summary>The filters of a layer, which may change while it plays.</summary>
internal struct LayerFilters(Layer layer)
{
    private Filter band, low, high;

    /// <param name="part">How much of the sweep is over, from 0 to 1.</param>
    public void Move(double pitch, double part, double factor)
    {
        if (layer.LowPass > 0) low.Set(Between(layer.LowPass, layer.LowPassTo) * factor, layer.Resonance);
        if (layer.HighPass > 0) high.Set(Between(layer.HighPass, layer.HighPassTo) * factor, .7);
        if (layer.BandPass > 0) band.Set(Between(layer.BandPass, layer.BandPassTo) * factor, layer.Resonance);

        double Between(double from, double to)
        {
            if (to > 0) from *= Math.Pow(to / from, part);
            return from < 40 ? from * pitch : from;
        }
    }

    public double Run(double sample)
    {
        if (layer.BandPass > 0) sample = band.Band(sample);
        if (layer.LowPass > 0) sample = low.Low(sample);
        if (layer.HighPass > 0) sample = high.High(sample);
        return sample;
    }
}
