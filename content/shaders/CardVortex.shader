// A dark disc with arms of light that wind inwards.
float Speed = 1.2
---
vec4 paint(vec2 uv, vec2 place, vec4 tint) {
    vec2 spoke = uv * 2.0 - 1.0;
    float radius = length(spoke);
    float arms = pow(0.5 + 0.5 * sin(atan(spoke.y, spoke.x) * 3.0 + radius * 14.0 + time * Speed * 3.0), 3.0);
    return vec4(tint.rgb * arms * 0.55, 0.9) * tint.a * (1.0 - smoothstep(0.55, 1.0, radius));
}
