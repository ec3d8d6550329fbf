-- Admission, One Penny
local s = GetID()

function s.isOnDuty(m) return m:IsFaceup() and m:IsSetCard(0x273) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_DAMAGE, possible = aux.Exists(s.isOnDuty, LOCATION_MZONE),
    operation = function(_, p) Duel.Damage(1 - p, 200 * #Duel.Find(s.isOnDuty, p, LOCATION_MZONE)) end,
  })
end
