// A rim and a hazy, pulsing halo around the middle of a quad, where a card lies.
float PulseSeconds = 1.6
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec2 units = (uv - 0.5) * vec2(8.5, 11.0);
    vec2 beyond = abs(units) - vec2(2.5, 3.75);
    float away = length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - 0.25;
    float pulse = 0.95 + 0.2 * sin(time * 6.2832 / PulseSeconds);
    float haze = 0.8 + 0.2 * sin(units.x * 2.3 + time * 1.3) * sin(units.y * 1.9 - time);
    float halo = away > 0.0 ? pow(max(1.0 - away / 1.5, 0.0), 1.8) : 0.5 * max(1.0 + away / 0.5, 0.0);
    float rim = max(1.0 - abs(away) / 0.12, 0.0);
    return vec4(tint.rgb + rim * 0.5, 1.0) * tint.a * min(halo * haze * pulse + rim, 1.0);
}
