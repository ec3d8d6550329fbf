-- Hexwork Old Mistress
local s = GetID()

function s.isFighter(m) return aux.IsFaceupHexwork(m) and aux.FoeOf(m) ~= nil end

function s.reveal(e, p)
  local spells = Duel.Find(Card.IsSpell, p, LOCATION_HAND)
  local shown, seen, names = Duel.SelectFrom(p, spells, 1, #spells, SELECT_REVEAL), {}, 0
  Duel.Reveal(1 - p, shown)
  for card in shown:Each() do
    if not seen[card:GetCode()] then seen[card:GetCode()], names = true, names + 1 end
  end
  e:SetLabel(1000 * math.min(names, 6))
end

function s.lend(e, p)
  local fighter = Duel.Find(Card.IsRelateToBattle, p, LOCATION_MZONE)
  aux.Change(fighter, EFFECT_ADD_ATTACK, e:GetLabel())
  aux.Change(fighter, EFFECT_ADD_DEFENSE, e:GetLabel())
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, range = LOCATION_MZONE, count = 1, key = 1, condition = function(_, p) return Duel.Has(s.isFighter, p, LOCATION_MZONE) end,
    cost = {can = aux.Exists(Card.IsSpell, LOCATION_HAND), act = s.reveal}, operation = s.lend,
  })
  c:RegisterEffect(Effect.Quick({desc = 1, count = 1, key = 2, cost = aux.HexworkCost}, aux.NegatesTheirMonsters()))
end
