// Light that streams along a band towards its end. "place" runs once along the band, "uv" repeats.
float Speed = 2.2
float Soft = 0.34
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float across = abs(uv.y * 2.0 - 1.0);
    float edge = 1.0 - smoothstep(1.0 - Soft, 1.0, across);
    float wave = fract(uv.x * 0.45 - time * Speed + across * 0.35);
    float body = 0.55 + 0.45 * smoothstep(0.35, 1.0, wave);
    float come = smoothstep(0.0, 0.25, place.x);
    vec3 core = mix(tint.rgb, vec3(1.0, 0.97, 0.86) * tint.a, 0.55 * (1.0 - across) * body);
    return vec4(core, tint.a) * (edge * body * come);
}
