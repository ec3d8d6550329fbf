-- We Have One of Those at Home
local s = GetID()

local PLACES = LOCATION_ONFIELD | LOCATION_HAND | LOCATION_GRAVE | LOCATION_REMOVED

function s.declare(e, p)
  local isListed, words = {}, {}
  for card in Duel.GetCards(p, LOCATION_DECK, 0):Each() do isListed[card:GetCode()] = true end
  for code in pairs(isListed) do
    words[#words + 1], words[#words + 2] = code, OPCODE_ISCODE
    if #words > 2 then words[#words + 1] = OPCODE_OR end
  end
  e:SetLabel(Duel.AnnounceCard(p, table.unpack(words)))
end

function s.operation(e, p)
  local name = e:GetLabel()
  local function isNamed(card) return card:IsCode(name) end
  local copy = Duel.Find(isNamed, p, LOCATION_DECK):First()
  if not copy or Duel.Banish(copy) == 0 then return end
  Duel.RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {PLACES, PLACES}, filter = isNamed, reset = RESET_PHASE + PHASE_END}, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_NEGATE | CATEGORY_BANISH | CATEGORY_FROM_DECK, possible = aux.Exists(Card.IsAbleToRemove, LOCATION_DECK),
    target = s.declare, operation = s.operation,
  })
end
