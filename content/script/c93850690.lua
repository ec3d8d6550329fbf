-- Edgeaura Given Back by the Tarn
local s = GetID()

function s.isSynchro(m) return m:IsFaceup() and m:IsType(TYPE_SYNCHRO) end
function s.fits(m) return m:IsSetCard(0x16B) or aux.IsWyrm(m) and Duel.Has(s.isSynchro, m:GetControler(), LOCATION_MZONE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Revives(s.fits)))
end
