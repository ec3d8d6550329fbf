// A band of light that crosses the picture from time to time.
color Light = #FFE9B8A0
float Width = 0.18
float Pause = 3
float Offset = 0
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec4 base = picture(uv) * tint;
    float along = place.x + place.y * 0.5;
    float band = fract((time + Offset) / Pause) * (2.0 + 4.0 * Width) - 2.0 * Width;
    float strength = max(0.0, 1.0 - abs(along - band) / Width);
    return base + vec4(Light.rgb * Light.a * strength * base.a, 0.0);
}
