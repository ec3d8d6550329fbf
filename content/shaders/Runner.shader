// A spark with a tail that runs along a band, again and again.
float Speed = 0.3
float Tail = 0.5
float Start = 0
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    float behind = fract(time * Speed + Start - place.x);
    float glow = pow(max(0.0, 1.0 - behind / Tail), 2.0);
    float across = abs(uv.y * 2.0 - 1.0);
    float soft = (1.0 - across) * (1.0 - across);
    return vec4(tint.rgb + vec3(0.25) * glow * glow * soft, 0.0) * (glow * soft);
}
